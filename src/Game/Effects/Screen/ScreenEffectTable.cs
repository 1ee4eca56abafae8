/*
 * Links each kind of screen effect to the class that runs it, the material it draws with and its
 * default fade-out time. Create picks the class, and Of and Material find the material by a name
 * that is mostly built from the enum member itself. Renaming a member of CEffect therefore changes
 * which asset is loaded, without any error from the compiler.
 */
namespace Linxi.Game;

/// <summary>The class and the material of each screen effect.</summary>
static class ScreenEffectTable
{
    const string Folder = "Screen/", Plain = "Plain";

    /// <summary>
    /// Each call builds a new effect object. Slomo3 also gets the stack, because its start depends
    /// on whether it was pushed, and BGun takes four materials with names of their own instead of
    /// one named after the kind.
    /// </summary>
    public static AbsEffect Create(CEffect kind, EffectStack stack) => kind switch
    {
        CEffect.SingleDark => new SingleDarkEffect(Of(kind)),
        CEffect.AimHigh => new AimHighEffect(Of(kind)),
        CEffect.Slomo3 => new Slomo3Effect(Of(kind), stack),
        CEffect.ScreenNoise1 => new ScreenNoise1Effect(Of(kind)),
        CEffect.ScreenNoise0 => new ScreenNoise0Effect(Of(kind)),
        CEffect.BossBomb => new BossBombScreenEffect(Of(kind)),
        CEffect.UnderIce => new UnderIceEffect(Of(kind)),
        CEffect.ShieldAdvance => new ShieldAdvanceEffect(Of(kind)),
        CEffect.Shield => new ShieldEffect(Of(kind)),
        CEffect.Revive => new ReviveEffect(Of(kind)),
        CEffect.FishEye => new FishEyeEffect(Of(kind)),
        CEffect.UnderWater => new UnderWaterEffect(Of(kind)),
        CEffect.Lut => new LUTEffect(Of(kind)),
        CEffect.FishEye1 => new FishEye1Effect(Of(kind)),
        CEffect.AimHigh1 => new AimHighEffect1(Of(kind)),
        CEffect.ScreenBlur0 => new ScreenBlur0Effect(Of(kind)),
        CEffect.ScreenBlur1 => new ScreenBlur1Effect(Of(kind)),
        CEffect.Dark => new DarkEffect(Of(kind)),
        CEffect.ScreenBlur2 => new ScreenBlur2Effect(Of(kind)),
        CEffect.Color => new ColorEffect(Of(kind)),
        CEffect.Video => new VideoEffect(Of(kind)),
        CEffect.Masaka => new MasakaEffect(Of(kind)),
        CEffect.Slomo1 => new Slomo1Effect(Of(kind)),
        CEffect.Slomo2 => new Slomo2Effect(Of(kind)),
        CEffect.ScreenDepth => new ScreenDepthEffect(Of(kind)),
        CEffect.Ring => new RingEffect(Of(kind)),
        CEffect.ScreenNoise2 => new ScreenNoise2Effect(Of(kind)),
        CEffect.BGun =>
            new BGunEffect(Material("BGunLine"), Material("BGunStatic"), Material("BGunFlash"), Material("BGunSight")),
        CEffect.RedScene => new RedSceneEffect(Of(kind)),
        CEffect.ScreenNoise3 => new ScreenNoise3Effect(Of(kind)),
        CEffect.LookAnother => new LookAnotherEffect(Of(kind)),
        CEffect.DumpicateNoEffect => new DumpicateNoEffect(Material(Plain)),
        CEffect.RedSceneEffectSimple => new RedSceneSimpleEffect(Of(kind)),
        CEffect.HeroRun => new HeroRunEffect(Of(kind)),
        CEffect.TEST => new TestEffect(Of(kind)),
        _ => new NoEffect(Material(Plain)),
    };

    /// <summary>The default duration of an effect's fade-out, in seconds.</summary>
    public static float ExitTime(CEffect kind) => kind switch
    {
        CEffect.BossBomb => 3,
        CEffect.ShieldAdvance => 1,
        CEffect.AimHigh or CEffect.Slomo3 or CEffect.ScreenNoise1 or CEffect.LookAnother => 0.1f,
        _ => 0.2f,
    };

    /// <summary>
    /// The interpolated enum value gives its name, so CEffect.BossBomb asks for Screen/BossBomb.
    /// </summary>
    static Material Of(CEffect kind) => Material($"{kind}");

    /// <summary>
    /// When no asset has the name, a bare material on the plain shader takes its place, so an
    /// effect still has a material to set its values on, but not the look of its own shader.
    /// </summary>
    static Material Material(string name) => Assets.Get<Material>(Folder + name) ?? new(Shader.Find("screen/plain"));
}
