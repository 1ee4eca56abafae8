namespace Linxi.Game;

/// <summary>The pose in which a weapon's model shows one of its parts on the stage.</summary>
public readonly record struct GunPose(Vector3 Position, Vector3 Euler, Vector3 Scale);

/// <summary>Reads a weapon's "_Acc": a pose for each part, separated by blanks, of nine numbers separated by commas.</summary>
public static class GunAccPosition
{
    const int Numbers = 9;

    /// <summary>
    /// Reads the poses in the order of <see cref="GunAccessType"/>, or returns null if a part or a number is missing.
    /// </summary>
    public static GunPose[]? LoadFull(string text)
    {
        string[] groups = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (groups.Length < GunLevels.LEVEL_NUM) return null;
        var poses = new GunPose[GunLevels.LEVEL_NUM];
        for (int part = 0; part < poses.Length; part++)
        {
            var numbers = groups[part].Split(',').Take(Numbers).Select(Values.NumberOrNull).OfType<float>().ToArray();
            if (numbers.Length < Numbers) return null;
            poses[part] = new(new(numbers), new(numbers.AsSpan(3)), new(numbers.AsSpan(6)));
        }
        return poses;
    }
}
