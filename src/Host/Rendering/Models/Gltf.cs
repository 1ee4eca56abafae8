using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Linxi.Host;

/// <summary>Converts between glTF space (metres, right-handed) and world space (units, left-handed).</summary>
public static class Gltf
{
    public const float UnitsPerMetre = 1.9f;

    public static ModelRoot Open(byte[] file) => ModelRoot.ParseGLB(file, new ReadSettings { Validation = ValidationMode.Skip });

    public static Vector3 Direction(Vector3 inFile) => inFile with { X = -inFile.X };

    public static Vector3 Position(Vector3 inFile) => Direction(inFile) * UnitsPerMetre;

    public static Quaternion Rotation(Quaternion inFile) => new(inFile.X, -inFile.Y, -inFile.Z, inFile.W);

    public static Matrix4x4 Matrix(Matrix4x4 inFile)
    {
        var toGame = Position(Vector3.One);
        return Matrix4x4.CreateScale(Vector3.One / toGame) * inFile * Matrix4x4.CreateScale(toGame);
    }
}
