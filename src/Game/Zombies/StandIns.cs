// STAND-IN
namespace Linxi.Game;
public class ZombieAbs : Component
{
    /// <summary>
    /// Marksmanship passes over a zombie whose hp is 0 or less, and hp starts at 0, so it must be
    /// set before allies can aim at him.
    /// </summary>
    public string typeName = ""; public float hp; public Vector3 preAgentPos; public SceneObject? target;
    public int dangerLevel; public bool noHurt; public bool isLogicKilled; public void Hit(float d, Vector2 b, Vector2 f, float p) { }
    public void LureTo(SceneObject lure) { } public void ResetPath() { } public void AttackToWalk() { } public void CallToRage() { }
}
public sealed class ZombieDoor : ZombieAbs { public void WakeUp() { } }
/// <summary>
/// Get returns null for any point, so callers need a branch for no target. The list is static and
/// shared by all targets.
/// </summary>
public class ZombieTarget : StgPrefabAbs { public static List<ZombieTarget> targets = []; public Vector3 targetPos, targetPos2; public static void Clear() { } public static ZombieTarget? Get(Vector3 p) => null; }
public sealed class ZombieTargetCarNoHp : ZombieTarget;
/// <summary>
/// Each read of INSTANCE makes a new object, so state kept in one is not seen through the next.
/// </summary>
public sealed class ZombieAudioManager { public static ZombieAudioManager INSTANCE => new(); public void ClearAll() { } }
public sealed class ZombieTypeItem { public int type; public string name = ""; }
public static class ZombieTypeManager { public static List<ZombieTypeItem> typeItems = []; public static void LoadAll() { } public static ZombieTypeItem? GetZombieType(int t) => null; }
/// <summary>
/// The count starts at 0 whatever minCount is, but the wave must not be null.
/// </summary>
public sealed class ZombieBornPool(StgZombieWave wave) { public int count = wave.minCount * 0; public void Update(StgZombieBornDealer d) { } }
public static class ZombieAttackedBlood { public static void Show(string n, float d) { } }
