namespace Linxi.Game.Tests;

public sealed class CatalogueTests
{
    static string Sheet(int levels, string lineEnd) => string.Concat(Enumerable.Range(0, 2 + 6 * levels)
        .Select(line => $"Test - {line} 1 0 0 1 1 0 {100 + line} 0 0 0 0".Replace(' ', '\t') + lineEnd));

    static int[] AllAt(int level) => [.. Enumerable.Repeat(level, GunLevels.LEVEL_NUM)];

    [Theory]
    [InlineData("M629", GunType.Pistol)]
    [InlineData("AK47", GunType.Rifle)]
    [InlineData("Xmas1300", GunType.Shotgun)]
    [InlineData("M21", GunType.Sniper)]
    [InlineData("M60", GunType.Rifle)]
    [InlineData("M82A1", GunType.Sniper)]
    [InlineData("Baton", GunType.Error)]
    [InlineData("../m629", GunType.Error)]
    public void Weapons_have_the_class_that_missions_ask_for(string name, GunType type)
    {
        using var run = new GameRun();
        Assert.Equal(type, ProfileGunConfigs.GetGunType(name));
    }

    [Theory]
    [InlineData("M629", 300, 542)]
    [InlineData("AK47", 370, 600)]
    [InlineData("Xmas1300", 392, 549)]
    [InlineData("M21", 384, 524)]
    [InlineData("../m629", 0, 0)]
    public void Power_follows_from_the_sheet_and_the_levels(string name, int plain, int full)
    {
        using var run = new GameRun(FixedBalance.Files);
        Assert.Equal((plain, full), (ProfileGunData.GetScore(name), ProfileGunData.GetScore(name, AllAt(5))));
    }

    [Fact]
    public void The_stronger_weapons_of_a_class_are_for_the_later_areas()
    {
        using var run = new GameRun();
        Assert.All(Enumerable.Range(0, 5).Select(ProfileGunConfigs.GetGunArray), guns =>
        {
            var weakestFirst = guns.OrderBy(gun => ProfileGunData.GetScore(gun, GunLevels.Full));
            string?[] tiers = [.. weakestFirst.Select(ProfileGunConfigs.GetTier)];
            Assert.Equal(tiers.Order(StringComparer.Ordinal), tiers);
        });
    }

    [Theory]
    [InlineData("AK47")]
    [InlineData("M21")]
    [InlineData("FN")]
    [InlineData("Cakra")]
    [InlineData("MGL-140")]
    public void A_new_weapon_is_rated_like_its_equals_by_its_bundle_and_its_line_alone(string equal)
    {
        string content = GameSetup.Options().ContentFolders[0];
        string Read(string file) => File.ReadAllText(Path.Combine(content, file));
        string type = $"bundles/{equal}/{equal}_Type.txt";
        using var run = new GameRun(
            ("GameData/Configs/GunConfigs.txt", Read("GameData/Configs/GunConfigs.txt").Replace(equal, $"New,{equal}")),
            ("bundles/New/New_Data.tsv", Read($"bundles/{equal}/{equal}_Data.tsv").Replace(equal, "New")),
            ("bundles/New/New_Type.txt", File.Exists(Path.Combine(content, type)) ? Read(type) : ""));
        run.ExpectsErrors = true; // No tiers were added.
        Assert.Equal(ProfileGunData.GetScore(equal), ProfileGunData.GetScore("New"));
        Assert.NotEqual(0, ProfileGunData.GetScore("New"));
    }

    [Fact]
    public void A_weapon_that_behaves_like_nothing_known_is_named_and_behaves_like_its_class()
    {
        using var run = new GameRun(("bundles/AK47/AK47_Type.txt", "shotgn2"));
        run.ExpectsErrors = true;
        Assert.Equal(GunLogic.Usual, ProfileGunConfigs.GetLogicType("AK47"));
        Assert.Contains("AK47_Type", Assert.Single(run.TakeErrors()));
    }

    [Theory]
    [InlineData("M629", "Pistol", true, false)]
    [InlineData("M629", "Rifle", false, false)]
    [InlineData("", "All", false, false)]
    [InlineData("M21", "All", true, false)]
    [InlineData("AK47", "AWP", false, true)]
    public void A_mission_asks_for_a_class_any_weapon_or_one(string weapon, string requirement, bool fits, bool isSingle)
    {
        using var run = new GameRun();
        Assert.Equal((fits, isSingle), (ProfileGunConfigs.isGunOK(weapon, requirement, out bool single), single));
    }

    [Theory]
    [InlineData("\n")]
    [InlineData("\r\n")]
    public void A_sheet_of_four_levels_is_read_and_reported(string lineEnd)
    {
        using var run = new GameRun(("bundles/Test/Test_Data.tsv", Sheet(4, lineEnd)));
        var sheet = GunDataResources.GetGun("Test")!;
        Assert.Equal(["content/bundles/Test/Test_Data.tsv:27: Gun Level Data have no 5 levels"], run.TakeErrors());
        Assert.Equal([2, 5, 3, 4, 6, 7], Enum.GetValues<GunAccessType>().Select(part => sheet.Get(1, part)!.dmg));
        Assert.Equal((25, 0), (sheet.Get(4, GunAccessType.Clip)!.dmg, sheet.Get(5, GunAccessType.Clip)!.dmg));
        var total = sheet.GetTotalAccessory([2, 0, 0, 0, 0, 9])!;
        Assert.Equal((1 + 8, 101), (total.dmg, total.upgradeCash));
    }

    [Fact]
    public void A_value_that_is_no_number_counts_zero()
    {
        using var run = new GameRun(("bundles/Test/Test_Data.tsv", Sheet(5, "\n").Replace("\t103\t", "\tdear\t")));
        var ammo = GunDataResources.GetGun("Test")!.Get(1, GunAccessType.Ammo)!;
        Assert.Equal((3, 0), (ammo.dmg, ammo.upgradeCash));
        Assert.Equal(["content/bundles/Test/Test_Data.tsv:4: expected a number in column 10, found \"dear\""], run.TakeErrors());
    }

    [Fact]
    public void One_wrong_item_or_weapon_costs_only_itself()
    {
        using var run = new GameRun(
            ("GameData/Configs/ItemConfigs.json",
                "[\n{\"name\": \"名\"},\n{\"name\": \"b\",\n\"cost\": \"dear\"},\n{\"name\": \"c\"}\n]"),
            ("GameData/Configs/GunConfigs.txt", "A,B\nC,A\n\n\n\n1\n2,3"));
        Assert.Equal(["名", "c"], ProfileItemConfigs.GetItemNameArray());
        Assert.Equal(["A", "B", "C"], ProfileGunConfigs.allArray);
        var locations = run.TakeErrors().Select(error => Path.GetFileName(error.Split(": ")[0]));
        Assert.Equal(["ItemConfigs.json:4", "GunConfigs.txt:6", "GunConfigs.txt:2"], locations);
    }

    [Fact]
    public void Festival_tokens_are_listed_only_when_owned()
    {
        using var run = new GameRun();
        Assert.False(ProfileItemConfigs.IsExistItems());
        Profile.Grant("socks,1");
        var hidden = ProfileItemConfigs.itemDataList.Except(FestivalItems.RemoveUnPack()).Select(item => item.name);
        Assert.Equal(["hongbao", "yuebing", "zongzi"], hidden);
    }
}
