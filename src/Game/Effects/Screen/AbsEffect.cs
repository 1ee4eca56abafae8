namespace Linxi.Game;

public enum EffectState { Showing, Show, Dismiss, Dismissed }

/// <summary>Base of the screen effects, post-processing passes: animates the material while the stack shows the effect.</summary>
public abstract class AbsEffect(CEffect kind, Material material)
{
    /// <summary>The shader property for the texture of the air distortion.</summary>
    public const string AirTexture = "_AirEffectTex";

    const float MinEnterTimeScale = 0.01f;

    public CEffect type => kind;

    /// <summary>The material that currently draws the effect.</summary>
    public Material mat { get; protected set; } = new(material);

    /// <summary>All materials that may draw the effect.</summary>
    public virtual IEnumerable<Material> Materials => [mat];
    public EffectState state { get; protected set; } = EffectState.Dismissed;

    /// <summary>Scales the duration of the fade-in.</summary>
    public float enterTimeScale { get; set => field = Math.Max(value, MinEnterTimeScale); } = 1;

    public float subEnterTimeScale => 1 / enterTimeScale;

    /// <summary>
    /// Called when the effect is requested, before its parameters are set. It may have to wait below another one.
    /// </summary>
    public virtual void OnPush() { }

    /// <summary>Called whenever the effect becomes the one shown.</summary>
    public virtual void OnStart() { }

    /// <summary>Called in every step while the effect is shown, also during its fade-out. Both times are unscaled.</summary>
    public virtual void Update(float deltaTime, float timeSinceLoad) { }

    public virtual void OnFadeOutStart() { }

    /// <summary>Called after Update, with t rising to 1.</summary>
    public virtual void OnFadeOutUpdate(float t) { }

    public virtual void OnEnd() { }

    public virtual void OnChangeQuality() { }

    /// <summary>Called when air distortion comes into view or leaves it, with its texture.</summary>
    public virtual void OnEnableDisableAirEffect(Texture? air)
    {
        foreach (var material in Materials)
            material.SetTexture(AirTexture, air);
    }

    /// <summary>Buttons of the developers' panel.</summary>
    public virtual IEnumerable<(string Name, Action Run)> DebugActions => [("Replay", OnStart)];

    public virtual void SetFloat(string name, float value) { }

    public virtual void SetAction(string name, Action act) { }
}
