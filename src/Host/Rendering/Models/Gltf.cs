using System.Text;
using SharpGLTF.Schema2;
using SharpGLTF.Validation;

namespace Linxi.Host;

/// <summary>Converts between glTF space (metres, right-handed) and world space (units, left-handed).</summary>
public static class Gltf
{
    public const float UnitsPerMetre = 1.9f;

    public static ModelRoot Open(byte[] file)
    {
        try
        {
            // Models that share an image name it by its asset path, which stands here in place of the image's content.
            var context = ReadContext.Create(path => Encoding.UTF8.GetBytes(path));
            context.Validation = ValidationMode.Skip;
            return context.ReadBinarySchema2(new MemoryStream(file));
        }
        catch (Exception error)
        {
            throw new FormatException("a whole glTF model", error);
        }
    }

    /// <summary>The asset path of an image that models share; null for an embedded one.</summary>
    public static string? SharedPath(SharpGLTF.Schema2.Image image) =>
        image.Content.IsValid ? null : Path.ChangeExtension(Encoding.UTF8.GetString(image.Content.Content.Span), null);

    public static Vector3 Direction(Vector3 inFile) => inFile with { X = -inFile.X };

    public static Vector3 Position(Vector3 inFile) => Direction(inFile) * UnitsPerMetre;

    public static Quaternion Rotation(Quaternion inFile) => new(inFile.X, -inFile.Y, -inFile.Z, inFile.W);

    public static Matrix4x4 Matrix(Matrix4x4 inFile)
    {
        var toGame = Position(Vector3.One);
        return Matrix4x4.CreateScale(Vector3.One / toGame) * inFile * Matrix4x4.CreateScale(toGame);
    }
}
