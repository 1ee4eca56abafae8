using static Linxi.Server.Tests.TestServer;

namespace Linxi.Server.Tests;

/// <summary>A request and its reply. A "*" in the reply stands for any letters and digits.</summary>
sealed record Row(string Method, string Target, string Reply, string Body = "")
{
    public string Claim { get; init; } = "";
    public string Language { get; init; } = "en";
    public int Status { get; init; } = 200;
}

/// <summary>The requests of one player, made in this order at noon of the same Saturday.</summary>
static class RequestTable
{
    const string Noon = "1773460800000", Nobody = "\"playerIdLeast\":0,\"playerIdMost\":0";
    const string Sound = "11010519491231002X";

    public static readonly Row[] Rows =
    [
        Get("q?k=time", "", Noon),
        Get("q?k=test", "", "done"),
        Post("i?k=test", "", "你好", "你好"),

        Get("q?k=lvldbmsg", "_VideoCode_", "7,100"),
        Get("q?k=lvldbmsg", "_ADTime_", """{"time":[0,5],"count":5,"splash":30}"""),
        Get("q?k=lvldbmsg", "_OneGift_", "-21"),
        Get("q?k=lvldbmsg", "_Nothing_", "unknown") with { Status = 404 },
        Get("q?k=lvldbmsg", "daily_add_str", """{"rewardString":"gold,5","time":"1773417600000_1773590399999"}"""),
        Get("q?k=lvldbmsg", "_CapCode_", Joined("""
            {"time":"12,20","items":[{"L":1,"R":"texture,M21","P":60,"C":0,"B":1},{"L":-1,"R":"cash,3000","P":10,"C":8,
            "B":3}]}
            """)),
        Get("q?k=lvldbmsg", "_NewsCode_", Joined("""
            [{"TITLE":"新","CONTENT":"步枪","DESCRIPTION":"","IMG":"street.png","URL":"gun:AK47","SPECIAL":""}]
            """)) with { Language = "zh-CN" },
        Get("q?k=lvldbmsg", "activity_str", Joined("""
            [{"id":32026,"priority":3,"type":1,"noticeTitle":"Fair","noticeContent":"","noticeImage":"",
            "msg":"{\"festvalName\":\"qita\",\"text\":\"\",\"time\":\"1773072000000_1773503999999\",\"tag\":\"\"}"},
            {"id":40000,"priority":2,"type":0,"noticeTitle":"Hello","noticeContent":"Welcome","noticeImage":"","msg":""}]
            """)),
        Get("q?k=lvldbmsg", "shop_discount", Joined("""
            {"DISCOUNT_KEY":"coins-0","START_TIME":"1772985600000","END_TIME":"1773590400000","CASH0":"0.1","CASH1":"0.2",
            "CASH2":"0","CASH3":"0","CASH4":"0","CASH5":"0","GOLD0":"0","GOLD1":"0","GOLD2":"0","GOLD3":"0","GOLD4":"0",
            "GOLD5":"0","GOLD6":"0","GRENADE":"0.25","BLOODBOX":"0","AMMOBOX":"0","INJECT":"0","BULLET":"0",
            "ENERGYPACKS":"0","ENERGYPACKB":"0"}
            """)),

        Get("q?k=dlyrwd", Player, $$"""{"dailyRewardLastTime":0,"dailyRewardCount":0,"currTime":{{Noon}}}"""),
        Get("i?k=dlyrwd", Player, "done") with { Claim = "day-1" },
        Get("i?k=dlyrwd", Player, "error today's reward is taken") with { Claim = "day-2" },
        Get("i?k=dlyrwd", Player, "error an id is missing or malformed"),
        Get("q?k=dlyrwd", Player, $$"""{"dailyRewardLastTime":{{Noon}},"dailyRewardCount":1,"currTime":{{Noon}}}"""),

        Get("q?k=recordmcard", Player, $$"""{"boughtTime":0,"leastDayCount":0,"totalCount":0,{{Nobody}}}"""),
        Post("i?k=buymcard", Player, " ", "done") with { Claim = "card-1" },
        Post("q?k=rewardmcard", Player, "  ", "done") with { Claim = "gift-1" },
        Post("q?k=rewardmcard", Player, "  ", "error today's gift is taken") with { Claim = "gift-2" },
        Get("q?k=recordmcard", Player, $$"""{"boughtTime":{{Noon}},"leastDayCount":29,"totalCount":30,{{Nobody}}}"""),

        Get("q?k=gift", " dusk ", """{"type":-21,"count":5000}"""),
        Get("q?k=gift", "KEYS", "invalid"),
        Post("/ads-server/getGift", """{"pname":"linxi","imei":"","code":"DUSK"}""", """{"type":-21,"count":5000}"""),

        Get("q?k=activityInfo", "", """["bridge-9"]"""),
        Get("q?k=actInfo", "bridge-9", Joined("""
            {"ACT_ID":"bridge-9","ACT_TYPE":"0","ACT_DESCRIBE":"Hold the bridge","AREA_ID":"0","WEAPON_ID":"M21",
            "SCENE_ID":"City01Night","STAGE_FILE_ID":"_StgDatas_0","DIFFICULTY":"1.5","START_TIME":"1772985600000",
            "END_TIME":"1773590400000","MILESTONE_REWARDS_INFOS":[{"milestoneScore":"1000","rwd1Type":"gold",
            "rwd1Info":"10","rwd2Type":"","rwd2Info":"","rwd3Type":"","rwd3Info":"","rwd4Type":"","rwd4Info":""},
            {"milestoneScore":"6000","rwd1Type":"cash","rwd1Info":"2000","rwd2Type":"silver","rwd2Info":"5","rwd3Type":"",
            "rwd3Info":"","rwd4Type":"","rwd4Info":""}],"RANK_REWARDS_INFOS":[{"rankType":"0","rankValue":"1",
            "rwd1Type":"gold","rwd1Info":"100","rwd2Type":"texture","rwd2Info":"M21","rwd3Type":"","rwd3Info":"",
            "rwd4Type":"","rwd4Info":""},{"rankType":"1","rankValue":"50","rwd1Type":"gold","rwd1Info":"20","rwd2Type":"",
            "rwd2Info":"","rwd3Type":"","rwd3Info":"","rwd4Type":"","rwd4Info":""}]}
            """)),
        Get("q?k=actInfo", "bridge-10", "error there is no such activity"),
        Get("i?k=cd", $"bridge-9_{Player}", "done"),
        Post("i?k=uldsc", $"bridge-9_{Player}", "Li [red]:x:1200", "done"),
        Post("i?k=uldsc", $"bridge-9_{Player}", "Li:5000", "done"),
        Post("i?k=uldsc", $"bridge-9_{Other}", "Wu:5000", "error there was no try"),
        Post("i?k=msrwd", $"bridge-9_{Player}", "0:c", "done") with { Claim = "milestone-0" },
        Post("i?k=msrwd", $"bridge-9_{Player}", "1:c", "error the milestone isn't reached") with { Claim = "milestone-1" },
        Get("q?k=record", $"bridge-9_{Player}", Joined($$"""
            {"activityId":"bridge-9","countTimes":1,"highestScore":1200,"lastTime":{{Noon}},"milestoneRewardState":"c_g",
            "rankRewardState":"g","totalScore":1200,"currTime":"{{Noon}}","selfRank":"1"}
            """)),
        Get("q?k=rk", "bridge-9", Joined($$"""
            [{"areaId":"0",{{Nobody}},"playerName":"Li red:x","rankValue":1,"score":1200,"time":{{Noon}}}]
            """)),
        Get("q?k=prk", "0", "[]"),
        Get("q?k=trk", "0", $$"""[{"areaId":"0",{{Nobody}},"playerName":"Li red:x","rankValue":1,"score":1200}]"""),
        Get("q?k=slftrk", $"bridge-9_{Player}", "1200_1"),
        Get("q?k=playerNum", "0", "1"),
        Get("q?k=playerPreInfo", $"0_{Player}", Joined($$"""
            {"areaId":"0","historyRewards":"[]",{{Nobody}},"preActivityId":"bridge-8","preRank":0,"preScore":0,
            "preScoreTotal":0}
            """)),
        Get("i?k=urwd", $"0_{Player}", "error there is no reward to claim") with { Claim = "rank-1" },
        Get("playerinfo.json", "", Joined("""
            [{"playerId":"","playerName":"","historyArea0Rewards":"[]","preArea0Rank":"0","preArea0Score":"0",
            "preArea0TotalScore":"0","historyArea1Rewards":"[]","preArea1Rank":"0","preArea1Score":"0",
            "preArea1TotalScore":"0","historyArea2Rewards":"[]","preArea2Rank":"0","preArea2Score":"0",
            "preArea2TotalScore":"0","historyArea3Rewards":"[]","preArea3Rank":"0","preArea3Score":"0",
            "preArea3TotalScore":"0"}]
            """)),

        Post("i?k=addPlayer", Player, "一二三四五六七八九十一二三四五六七", "done"),
        Get("q?k=checkaccount", "13800138000", "ok"),
        Get("q?k=checkaccount", "911", "error that is no phone number"),
        Post("i?k=prodata", $"{Player}_13800138000", "c2F2ZWQ=", "done"),
        Get("q?k=prodata", $"{Other}_{RestoreCode}", "c2F2ZWQ="),
        Get("q?k=prodata", $"{Player}_13800138000", "nodata"),
        Post("i?k=paidInfo", Player, "order-1,2,paid", "done"),
        Post("i?k=upinfo", Player, "crash,1", "done"),
        Post("i?k=shopping", Player, "gold_2", "done"),

        Post("/verify/id", $$"""{"idNumber":"{{Sound}}","realName":"李"}""", """{"errcode":0,"errmsg":"ok","ai":"*","pi":""}"""),
        Post("/verify/id?k=202603141200001234", """{"idNumber":"110105194912310021","realName":"李"}""",
            """{"errcode":1,"errmsg":"not verified","ai":"","pi":""}"""),
        Post("/check/qh?ai=unheard-of", "111", """{"errcode":1,"errmsg":"not verified","ai":"","pi":""}"""),
        Post("/uploaddata/qh", """{"si":"x","bt":1,"ot":1773460800.25,"ct":2,"di":"x","pi":""}""", "done"),

        Get("/ads-server/housead?pname=linxi", "1;0;1\n-\nnone:none\n0;0\n-\n1;0;0\n-\n1;0;0;0"),
        Post("/ads-server/submitClick", "{}", "done"),
        Post("/gamebox-server/loadads", """{"isPortrait":true}""", Joined("""
            {"version":1,"numberofimages":0,"fps":1,"marketlink":"https://example.org/other","imagelinks":[],
            "realMLink":"https://example.org/other","httpLink":"https://example.org/other","paymentPackage":"","country":"",
            "buildType":"DEFAULT","prefixLink":""}
            """)),

        Get("/", "unknown") with { Status = 404 },
        Get("/qhvcdn/img/none.png", "unknown") with { Status = 404 },
        Post("i?k=time", "", "", "unknown") with { Status = 404 },
    ];

    // What the game shows this player: 100 bits of SHA-256 over "restore:" and the id, in Base32.
    const string RestoreCode = "LSFUG-XIZUO-4JLP6-WZDCB";

    /// <summary>A long reply, which has no line ends of its own.</summary>
    static string Joined(string lines) => lines.Replace("\n", "");

    static Row Get(string key, string parameter, string reply) => new("GET", Address(key, parameter), reply);

    static Row Get(string path, string reply) => new("GET", path, reply);

    static Row Post(string key, string parameter, string body, string reply) => new("POST", Address(key, parameter), reply, body);

    static Row Post(string path, string body, string reply) => new("POST", path, reply, body);
}
