namespace Linxi.Game;

/// <summary>The rewards of the gift codes by type, in which {0} stands for the amount that the code has.</summary>
static class GiftItem
{
    const int FirstPackage = 22, LastPackage = 24;

    static readonly Dictionary<int, string> dict = new()
    {
        [0] = "cash,{0}", [1] = "gold,{0}", [2] = "silver,{0}", [99] = "cap,{0}",
        [3] = "energypackS,{0}", [4] = "energypackB,{0}",
        [5] = "boxcopper,{0}", [6] = "boxsilver,{0}", [7] = "boxgold,{0}",
        [8] = "grenade,{0}", [9] = "bloodbox,{0}", [10] = "ammobox,{0}", [11] = "inject,{0}", [12] = "bullet,{0}",
        [13] = "socks,{0}", [14] = "yuebing,{0}", [15] = "hongbao,{0}", [16] = "zongzi,{0}",
        [17] = "texture,Dragon", [18] = "texture,Cakra", [19] = "texture,Death", [25] = "texture,Elune", [26] = "texture,M93R",
        [27] = "texture,MP7", [28] = "texture,Gatling", [29] = "texture,Xm1014", [30] = "texture,MGL-140",

        [-1] = "gold,10;cash,2000;bloodbox,1;bullet,2",
        [-2] = "gold,30;cash,5000;inject,2;texture,Dragon",
        [-3] = "Elune,Elune;texture,Elune;boxgold,3;cash,100000",
        [-4] = "MP5,MP5;cash,10000",
        [-5] = "M4,M4;gold,50;cash,20000;silver,100",
        [-6] = "boxgold,3;boxsilver,5;boxcopper,11",
        [-7] = "gold,260;silver,50;cash,8000;grenade,5;bullet,5;bloodbox,5",
        [-8] = "M21,M21;texture,M21;Ghost,Ghost;texture,Ghost;ammobox,5",
        [-9] = "AWP,AWP;M60,M60;SHARK,SHARK;silver,100;cash,100000",
        [-10] = "P99,P99;UTS15,UTS15;gold,300;cash,10000",
        [-11] = "Dragon,Dragon;texture,Dragon;boxgold,3;bullet,10;gold,100;cash,30000",
        [-12] = "Cakra,Cakra;texture,Cakra;gold,200;cash,10000;boxgold,3;ammobox,5",
        [-13] = "Death,Death;texture,Death;cash,10000;boxgold,3;ammobox,10",
        [-14] = "MSR,MSR;silver,100;inject,10",
        [-15] = "M249,M249;Famas,Famas;SCAR,SCAR;KSG,KSG;M92F,M92F;"
            + "texture,M249;texture,Famas;texture,SCAR;texture,KSG;texture,M92F",
        [-16] = "MGL-140,MGL-140;texture,MGL-140;bloodbox,9;ammobox,9;cash,30000",
        [-17] = "SELVA,SELVA;texture,SELVA;boxgold,3;bullet,5;gold,100;cash,60000",
        [-21] = "cash,{0}", [-22] = "cash,{0}", [-23] = "cash,{0}", [-24] = "cash,{0}",
        [-25] = "gold,{0}", [-26] = "gold,{0}", [-27] = "gold,{0}", [-28] = "gold,{0}", [-29] = "gold,{0}",
    };

    /// <summary>The reward string of a gift; empty for a type that holds no goods.</summary>
    public static string RewardOf(NetWorkGift gift) =>
        gift.type is >= FirstPackage and <= LastPackage
            ? PackageDatas.alllist[gift.type - 1].rewardString
            : string.Format(dict.GetValueOrDefault(gift.type, ""), gift.count);
}
