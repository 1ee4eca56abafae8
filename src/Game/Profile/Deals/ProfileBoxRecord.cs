namespace Linxi.Game;

/// <summary>The loot of one kind of box: a bag of rewards, drawn without replacement and refilled when empty.</summary>
public sealed class ProfileBoxRecord : Component
{
    const float SkinChance = 0.1f;

    // Keyed by the name of the box. Templates are freed with a mission; a bag lasts as long as the program.
    static readonly Dictionary<string, int[]> bags = [];

    public List<string> rewardStrs = [];

    /// <summary>How many times a full bag holds each reward.</summary>
    public List<int> startTimes = [];

    /// <summary>The weapons whose special skins come with some of these boxes, in the order in which they are won.</summary>
    public List<string> skins = [];

    /// <summary>The random amount of silver added to a silver box.</summary>
    static RandomList<int> ExtraSilver => new RandomList<int>()
        .Add(30, 2).Add(30, 3).Add(19, 4).Add(6, 5).Add(5, 6).Add(4, 7).Add(3, 8).Add(2, 9).Add(1, 10);

    /// <summary>Draws the reward of one box, with its extras.</summary>
    public static string Draw(string box)
    {
        if (PrefabResources.Get($"UI/{box}_record")?.Get<ProfileBoxRecord>() is not { } record) return "";
        if (!bags.ContainsKey(box)) bags[box] = new int[record.startTimes.Count];
        string reward = record.GetRewardStr(bags[box]);
        if (box == "boxsilver") reward += $";silver,{ExtraSilver.RandomValue()}";
        bool hasSkin = Profile.goldOpenTimes == 0 || Rng.Gameplay.Value <= SkinChance;
        return hasSkin && record.NextSkin() is { } gun ? $"{reward};texture,{gun}" : reward;
    }

    string GetRewardStr(int[] bag)
    {
        if (bag.Sum() <= 0) startTimes.CopyTo(bag);
        int drawn = Rng.Gameplay.Range(0, bag.Sum());
        int index = 0;
        while (index < bag.Length - 1 && drawn >= bag[index])
            drawn -= bag[index++];
        bag[index]--;
        return rewardStrs[index];
    }

    string? NextSkin() =>
        skins.Find(gun => ProfileGunConfigs.IsAvailable(gun) && !ProfileGunData.GetGunData(gun).HasSkin(ProfileGunData.BestSkin));
}
