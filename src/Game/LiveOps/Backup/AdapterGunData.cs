/*
 * Carries the state of one weapon between the profile and a backup document. CopyFrom takes the
 * values as they are, into arrays of its own, while CopyTo limits levels, times and skins to what
 * the profile can hold. CopyTo reads LEVEL_NUM entries of both arrays, so IsComplete must be true
 * before it is called.
 */
using System.Text.Json.Serialization;

namespace Linxi.Game;

/// <summary>The player's state of one weapon, in the document of a <see cref="ProfileAdapter"/>.</summary>
public sealed class AdapterGunData
{
    [JsonRequired] public string gunName = "";
    [JsonRequired] public bool isOwned;
    [JsonRequired] public int[] levels = new int[GunLevels.LEVEL_NUM];
    [JsonRequired] public string[] upgradeStartTimeStrs = ["", "", "", "", "", ""];
    [JsonRequired] public int textureState = 1, textureLevel = 1;

    internal bool IsComplete => Math.Min(levels.Length, upgradeStartTimeStrs.Length) >= GunLevels.LEVEL_NUM;

    public static AdapterGunData Of(string gunName)
    {
        var copy = new AdapterGunData();
        copy.CopyFrom(gunName, ProfileGunData.GetGunData(gunName));
        return copy;
    }

    public void CopyFrom(string fgunName, ProfileGunData data)
    {
        (gunName, isOwned) = (fgunName, data.isOwned);
        levels = [.. data.levels];
        upgradeStartTimeStrs = [.. data.upgradeStartTimeStrs];
        (textureState, textureLevel) = (data.textureState, data.textureLevel);
    }

    public void CopyTo(ProfileGunData data)
    {
        const int AllSkins = (1 << ProfileGunData.BestSkin) - 1;
        data.isOwned = isOwned;
        for (int part = 0; part < GunLevels.LEVEL_NUM; part++)
        {
            string start = upgradeStartTimeStrs[part];
            data.levels[part] = Math.Clamp(levels[part], 0, GunLevels.MaxLevel);
            // A start time is dropped if it can't be parsed or the part is already at the highest
            // level.
            data.upgradeStartTimeStrs[part] = levels[part] < GunLevels.MaxLevel && Clock.TryParse(start, out _) ? start : "";
        }
        // Removes bits above the known skins and sets the lowest one: if BestSkin were 3, the mask
        // would be 7 and 12 would become 5.
        data.textureState = textureState & AllSkins | 1;
        data.textureLevel = data.HasSkin(textureLevel) ? textureLevel : 1;
    }
}
