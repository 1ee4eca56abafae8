// STAND-IN
namespace Linxi.Game;

public static class BloodSequence
{
    public static void Show(string name, Vector3 position) { }
}
