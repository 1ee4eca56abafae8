namespace Linxi.Game;

/// <summary>One mission of the catalogue. The table holds whole numbers only, so fractions are in thousandths.</summary>
public sealed class StgDataConfigure
{
    /// <summary>The stage script; empty in the placeholder of an invalid row.</summary>
    public string configureName = "";

    /// <summary>Word key of the description.</summary>
    public string descriptionkey = "";
    public int baseReward;

    public CMissionHard hardness;
    public int _recommandWeaponScore;
    public int _weaponDamageReduce;

    public string TitleKey => Name + "_title";

    /// <summary>The texture of the mission's loading screen: its own, or the one that the missions of its map share.</summary>
    public string PosterPath => Picture(HasPoster ? Name : Name.Split('_')[0]);

    /// <summary>The texture of the mission's card in the list.</summary>
    public string CardPath => Picture(Name + "_card");

    // Many scripts outside the catalogue are called "data".
    string Name => descriptionkey != "" ? descriptionkey : configureName;

    bool HasPoster => Assets.Locate("Texture/" + Picture(Name), Texture.Extensions) != null;

    static string Picture(string name) => "Missions/" + name;

    public float GetRecommandWeaponScore() => _recommandWeaponScore / 1000f;

    public void SetRecommandWeaponScore(float value) => _recommandWeaponScore = (int)(value * 1000 + 0.1f);

    /// <summary>The divisor of the player's damage.</summary>
    public float GetWeaponDamageReduce() => _weaponDamageReduce / 1000f;
}

/// <summary>The difficulty of a mission, shown as one to five stars.</summary>
public enum CMissionHard
{
    d1,
    d2,
    d3,
    d4,
    d5,
}
