// STAND-IN
namespace Linxi.Game;
public sealed class GameMenuEnd : Component { public void Show(bool success) { } }
