namespace Linxi.Game;

// The air layer: a small second image of what bends the air, by which each screen effect refracts the scene.
public sealed partial class ScreenEffect
{
    const int AirFraction = 4;
    const float MaxAirNear = 0.6f, RoarSeconds = 3, RoarAmount = 4, SprintSeconds = 3;

    readonly RenderTarget tmpAirEffectTexture = new(1, 1, hasDepth: false);
    readonly Texture stillAir = new(1, 1);
    (AbsEffect Effect, bool IsOpen)? announced;
    BossFaceAir? bossFaceAir;
    HeroRunAir? heroRunAir;
    View airView;
    long airViewStep = -1;

    /// <summary>
    /// Draws only the air distortion, from the view of the first included camera. Off while there is none to draw.
    /// </summary>
    public Camera airEffectCamera { get; private set; } = null!;

    public bool isAirEffectEnable { get; private set; }

    /// <summary>Whether anything in view has distorted the air in this step.</summary>
    internal bool isAirObjectOn { get; set; }

    public void EnableAirEffect() => isAirEffectEnable = true;

    public void DisableAirEffect() => isAirEffectEnable = false;

    /// <summary>Aligns the air camera with the first included camera, as happens in every step.</summary>
    public void TopAirEffectCamera()
    {
        if (includeCams.FirstOrDefault()?.Alive() is not { } reference) return;
        var (air, eye) = (airEffectCamera.Owner, reference.Owner);
        (air.Position, air.Rotation) = (eye.Position, eye.Rotation);
        (airEffectCamera.FieldOfView, airEffectCamera.Far) = (reference.FieldOfView, reference.Far);
        airEffectCamera.Near = Math.Min(reference.Near, MaxAirNear);
    }

    /// <summary>Creates an air distortion, by default in front of the camera.</summary>
    public void CreateAirEffect(AirDistortEffect type, AirEffectParams? param = null)
    {
        if (!isAirEffectEnable) return;
        var place = param ?? InFront(type);
        switch (type)
        {
            case AirDistortEffect.HotAir:
                Make<HotAirControl>("Air/HotAir")?.Init(place.pos, place.scaleV3, place.duration, place.tranform);
                break;
            case AirDistortEffect.BombWave when Make<BombWaveControl>("Air/BombWave") is { } wave:
                wave.Init(place.pos, param?.scale ?? wave.maxScale, param?.duration ?? wave.totalDuration);
                break;
            case AirDistortEffect.LightLine:
                Make<LightLineControl>("Air/LightLine")?.Init(place);
                break;
            case AirDistortEffect.DismissCircle when Make<DismissCircle>("Air/DismissCircle") is { } circle:
                circle.Play(place);
                break;
        }
    }

    /// <summary>Plays a roar into the player's face. Returns null while air effects are off.</summary>
    public BossFaceAir? PlayBossFaceAirEffect(float duration = RoarSeconds, float amount = RoarAmount)
    {
        if (!isAirEffectEnable) return null;
        bossFaceAir ??= Make<BossFaceAir>(BossFaceAir.Template, airEffectCamera.Owner);
        bossFaceAir?.Play(duration, amount);
        return bossFaceAir;
    }

    public void PlayHeroRunAirEffect(float duration = SprintSeconds)
    {
        if (!isAirEffectEnable) return;
        heroRunAir ??= Make<HeroRunAir>(HeroRunAir.Template, airEffectCamera.Owner);
        heroRunAir?.Play(duration);
    }

    internal bool SeesAir(in Bounds bounds)
    {
        if (!isAirEffectEnable || quality == ScreenQuality.NOMESH || includeCams.Count == 0) return false;
        if (airViewStep != Time.Steps) (airView, airViewStep) = (airEffectCamera.View, Time.Steps);
        return airView.Sees(bounds);
    }

    static T? Make<T>(string template, SceneObject? parent = null) where T : Component =>
        PrefabResources.Spawn(template, parent: parent)?.Require<T>();

    AirEffectParams InFront(AirDistortEffect type)
    {
        const float Forever = 10_000, HotAirDistance = 3, Distance = 5, HalfLine = 20;
        var eye = airEffectCamera.Owner;
        var place = eye.Position + eye.Forward * (type == AirDistortEffect.HotAir ? HotAirDistance : Distance);
        return new()
        {
            pos = place,
            rotation = Quaternion.LookRotation(-eye.Forward),
            duration = type == AirDistortEffect.DismissCircle ? 1 : Forever,
            From = place + eye.Right * HalfLine,
            To = place - eye.Right * HalfLine,
        };
    }

    // Only the normal look has a shader variant without the air: each variant takes a megabyte.
    Texture? AirFor(CEffect type, bool bends) => bends ? tmpAirEffectTexture : type == CEffect.NoEffect ? null : stillAir;

    void CreateAirCamera()
    {
        airEffectCamera = new SceneObject("AirEffect", Owner).Add(new Camera
        {
            Layers = LayerMask.Of("Water"), Clear = CameraClear.Color, Target = tmpAirEffectTexture, On = false,
        });
        EnableAirEffect();
    }

    void UpdateAir()
    {
        TopAirEffectCamera();
        bool isOpen = isAirObjectOn && isAirEffectEnable;
        isAirObjectOn = false;
        airEffectCamera.On = isOpen;
        var image = dynamicResolution.Target;
        if (isOpen) tmpAirEffectTexture.Resize(image.Width / AirFraction, image.Height / AirFraction);
        if (announced == (currentEffect, isOpen)) return;
        announced = (currentEffect, isOpen);
        currentEffect.OnEnableDisableAirEffect(AirFor(currentEffect.type, isOpen));
    }
}
