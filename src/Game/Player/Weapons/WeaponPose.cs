namespace Linxi.Game;

/// <summary>The local pose of a weapon's model in front of the camera.</summary>
public readonly record struct WeaponPose(Vector3 Position, Vector3 Angles)
{
    /// <summary>Reads "x,y,z,rx,ry,rz".</summary>
    public static bool TryParse(string text, out WeaponPose pose)
    {
        float[] numbers = [.. text.Split(',').Select(field => Values.NumberOrNull(field) ?? float.NaN)];
        bool isValid = numbers.Length == 6 && numbers.All(float.IsFinite);
        pose = isValid ? new WeaponPose(new Vector3(numbers), new Vector3(numbers.AsSpan(3))) : default;
        return isValid;
    }
}
