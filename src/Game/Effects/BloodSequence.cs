namespace Linxi.Game;

/// <summary>A short flip-book of blood in the world, where a bullet strikes or a head bursts. It comes from a pool.</summary>
public sealed class BloodSequence : RealTimeScale
{
    const float LeastInterval = 0.001f;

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

    /// <summary>Finished, and free to be shown again.</summary>
    public bool isAvailable { get; private set; }

    /// <summary>Shows the template, or its green twin; nothing with blood off.</summary>
    public static void Show(string path, Vector3 position)
    {
        if (Profile.isNoBlood) return;
        string name = path + Profile.RiverCrabString;
        (bloodLib.Get(name) ?? Make(name))?.Begin(position);
    }

    protected override void Step()
    {
        float frameTime = Math.Max(interval, LeastInterval);
        timer += UpdateRealTimeDelta() * CommonTools.SlowTimeScale;
        for (; timer >= frameTime; timer -= frameTime)
            current++;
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
        // One that is still playing would otherwise be drawn sliding to its new place.
        Owner.Active = false;
        (current, timer, isAvailable) = (startIndex, 0, false);
        SetSprite();
        Owner.Position = position;
        if (GameCameraController.INSTANCE is { } rig)
            Owner.Rotation = Quaternion.Looking(position - rig.effectCamera.Owner.Position);
        if (allowRotation) spriteOffset?.LocalEuler = new Vector3(0, 0, Rng.Looks.Range(minRot, maxRot));
        if (allowScale) Owner.LocalScale = new Vector3(Rng.Looks.Range(minScale, maxScale));
        Owner.Active = true;
    }

    void SetSprite()
    {
        frameNames ??= new string[total];
        sprite.Picture = frameNames[current] ??= spriteNamePrefix + current;
        sprite.SizeToPixels();
    }
}
