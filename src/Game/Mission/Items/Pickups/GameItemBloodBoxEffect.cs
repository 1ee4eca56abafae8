// STAND-IN
namespace Linxi.Game;
public static class GameItemBloodBoxEffect { public static void Show() { } }
