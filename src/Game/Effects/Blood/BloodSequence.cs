/*
 * Plays numbered sprites in turn on pooled objects. Show takes a sequence from the static pool, or
 * has Make copy the template and add it, and Begin then resets and places it. Step advances the
 * frames, and after the last one marks the sequence available and deactivates it. The pool can
 * also hand out one that is still playing, so Begin must reset all playback state.
 */
namespace Linxi.Game;

/// <summary>A pooled flipbook animation of blood, where a bullet hits or a head bursts.</summary>
public sealed class BloodSequence : RealTimeScale, IValidatable
{
    const float MinInterval = 0.001f;

    static readonly BloodSequenceLib bloodLib = new();

    public Sprite sprite;
    public SceneObject? spriteOffset;
    public string spriteNamePrefix = "";
    public int startIndex;
    public int total = 15;
    public float interval = 0.025f;
    public bool allowRotation = true;
    public float minRot, maxRot = 360;
    public bool allowScale;
    public float minScale = 0.01f, maxScale = 0.02f;

    string[]? frameNames;
    float timer;

    public int current { get; private set; }

    /// <summary>
    /// Begin shows startIndex before any check against total, so an index outside the frames would
    /// fail in SetSprite.
    /// </summary>
    public string? ValidationError =>
        startIndex >= 0 && startIndex < total ? null : $"startIndex {startIndex} is not among the {total} frames";

    /// <summary>Whether the animation has finished, and can be reused.</summary>
    public bool isAvailable { get; private set; }

    /// <summary>Shows the template or its green variant; nothing with blood off.</summary>
    public static void Show(string path, Vector3 position)
    {
        if (Profile.isNoBlood) return;
        string name = path + Profile.RiverCrabString;
        (bloodLib.Get(name) ?? Make(name))?.Begin(position);
    }

    protected override void Step()
    {
        // The lower limit lets the loop below end even if interval is 0.
        float frameTime = Math.Max(interval, MinInterval);
        // Time left over counts towards the next frame: at an interval of 0.025, 0.06 advances two
        // frames and leaves 0.01.
        timer += UpdateRealTimeDelta() * CommonTools.SlowTimeScale;
        for (; timer >= frameTime; timer -= frameTime)
            current++;
        // This must come before SetSprite, whose array ends at total - 1. As total is an end and
        // not a length, a start of 5 and a total of 15 play frames 5 to 14.
        isAvailable = current >= total;
        if (isAvailable) Owner.Active = false;
        else SetSprite();
    }

    static BloodSequence? Make(string name)
    {
        var sequence = PrefabResources.Get(name)?.Copy(GameEffectRoot.INSTANCE?.rootTrans).Require<BloodSequence>();
        if (sequence != null) bloodLib.Add(name, sequence);
        return sequence;
    }

    void Begin(Vector3 position)
    {
        // Deactivated first, or a playing one would be interpolated to its new position.
        Owner.Active = false;
        current = startIndex;
        timer = 0;
        isAvailable = false;
        SetSprite();
        Owner.Position = position;
        if (GameCameraController.INSTANCE is { } rig)
            Owner.Rotation = Quaternion.LookRotation(position - rig.effectCamera.Owner.Position);
        // The roll goes to the child, so it doesn't disturb the turn towards the camera set on the
        // owner.
        if (allowRotation) spriteOffset?.LocalEuler = new Vector3(0, 0, Rng.Cosmetic.Range(minRot, maxRot));
        if (allowScale) Owner.LocalScale = new Vector3(Rng.Cosmetic.Range(minScale, maxScale));
        Owner.Active = true;
    }

    void SetSprite()
    {
        // The array is sized once and keeps each name after its first use, so total must not grow
        // after the first showing.
        frameNames ??= new string[total];
        sprite.Image = frameNames[current] ??= spriteNamePrefix + current;
        sprite.SizeToPixels();
    }
}
