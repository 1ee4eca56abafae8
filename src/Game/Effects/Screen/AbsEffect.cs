namespace Linxi.Game;

public enum EffectState { Showing, Show, Dismiss, Dismissed }

/// <summary>One kind of screen effect: it drives its material while the stack shows the picture through it.</summary>
public abstract class AbsEffect(CEffect kind, Material material)
{
    const float QuickestEntry = 0.01f;

    public CEffect type => kind;
    public Material mat { get; } = new(material);
    public EffectState state { get; protected set; } = EffectState.Dismissed;

    /// <summary>Multiplies the time that the entry takes.</summary>
    public float enterTimeScale { get; set => field = Math.Max(value, QuickestEntry); } = 1;

    public float subEnterTimeScale => 1 / enterTimeScale;

    /// <summary>Each time the kind becomes the one shown.</summary>
    public virtual void OnStart() { }

    /// <summary>In every step while it is shown, also during its fade. Both times are real ones.</summary>
    public virtual void Update(float deltaTime, float timeSinceLoad) { }

    public virtual void OnFadeOutStart() { }

    /// <summary>After Update, with t rising to 1.</summary>
    public virtual void OnFadeOutUpdate(float t) { }

    public virtual void OnEnd() { }

    public virtual void SetFloat(string name, float value) { }

    public virtual void SetAction(string name, Action act) { }
}
