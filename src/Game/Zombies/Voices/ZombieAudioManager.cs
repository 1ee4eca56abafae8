namespace Linxi.Game;

/// <summary>Plays the enemies' voice clips at their positions, and limits how many of each type play at once.</summary>
public sealed class ZombieAudioManager : Component
{
    const float MinTimeScale = 0.75f;
    const float MinDistance = 10, MaxDistance = 150;

    readonly TypeInfo[] typeInfoArray =
    [
        new(volumeMul: 0.5f, max: 3, interval: 1), // WANDER
        new(volumeMul: 1, max: 5, interval: 0.1f), // HIT
        new(volumeMul: 1, max: 3, interval: 0), // APPEAR
        new(volumeMul: 0.65f, max: 5, interval: 0.25f), // WALK
        new(volumeMul: 1, max: 3, interval: 3), // APPROACH
        new(volumeMul: 1, max: 10, interval: 0.1f), // ATTACK
    ];

    readonly Dictionary<(string Name, ZombieAudioType Type), ClipInfo> clipInfoDict = [];
    readonly Stack<ClipInfo> pool = new();

    public static ZombieAudioManager INSTANCE =>
        field = field.Alive() ?? new SceneObject(nameof(ZombieAudioManager)).Add<ZombieAudioManager>();

    /// <summary>Plays a voice clip, unless the same clip is playing already or its type is at its limit.</summary>
    /// <param name="zombieTrans">The zombie that the source follows; without one the sound is 2D.</param>
    /// <param name="pitch">Random if null.</param>
    /// <param name="near">The distance up to which the clip is heard at full volume.</param>
    public static void Play(
        string clipName, ZombieAudioType type, SceneObject? zombieTrans = null,
        float delay = 0, float volMul = 1, float? pitch = null, float near = MinDistance)
    {
        if (!Profile.soundEnable || INSTANCE.TryAcquire(clipName, type) is not { } voice) return;
        voice.zombieTrans = zombieTrans;
        voice.audioSource.Volume *= volMul;
        voice.audioSource.Near = near;
        voice.audioSource.Pitch = pitch ?? Rng.Cosmetic.Range(0.8f, 1.2f);
        voice.playTime = Time.Real + delay;
        voice.length = null;
        if (delay <= 0) INSTANCE.Start(voice);
        INSTANCE.clipInfoDict[(clipName, type)] = voice;
    }

    /// <summary>Ends whatever a zombie is saying, so that its next cry needn't wait for the last one.</summary>
    public static void Silence(SceneObject zombie)
    {
        foreach (var (key, voice) in INSTANCE.clipInfoDict)
        {
            if (voice.zombieTrans != zombie) continue;
            INSTANCE.End(key, voice);
            INSTANCE.typeInfoArray[(int)voice.type].lastCallTime = double.NegativeInfinity;
        }
    }

    public void ClearAll()
    {
        foreach (var (key, voice) in clipInfoDict)
            End(key, voice);
    }

    protected override void Created() => Owner.Survive();

    protected override void Step()
    {
        foreach (var (key, voice) in clipInfoDict)
        {
            voice.FollowZombie();
            if (voice.length == null && Time.Real >= voice.playTime) Start(voice);
            else if (Time.Real >= voice.playTime + voice.length) End(key, voice);
        }
    }

    ClipInfo? TryAcquire(string clipName, ZombieAudioType type)
    {
        var limits = typeInfoArray[(int)type];
        if (clipInfoDict.ContainsKey((clipName, type)) || !limits.CanPlay) return null;
        if (ClipManager.PickClip(clipName) is not { } clip) return null;
        limits.current++;
        limits.lastCallTime = Time.Real;

        var voice = pool.Count > 0 ? pool.Pop() : new ClipInfo(MakeSource());
        voice.type = type;
        voice.audioSource.Clip = clip;
        voice.audioSource.Volume = limits.volumeMul;
        return voice;
    }

    AudioSource MakeSource() =>
        new SceneObject("Voice", Owner).Add(new AudioSource { Far = MaxDistance });

    void Start(ClipInfo voice)
    {
        var source = voice.audioSource;
        source.Blend = voice.zombieTrans == null ? 0 : 1;
        source.Pitch *= Math.Clamp(Time.Speed, MinTimeScale, 1);
        voice.playTime = Time.Real;
        voice.length = source.Clip!.Length / source.Pitch;
        voice.FollowZombie();
        source.Play();
        if (voice.type != ZombieAudioType.APPROACH) return;
        // A zombie close to the hero must be heard above the others.
        foreach (var other in clipInfoDict.Values)
            other.audioSource.Volume /= 2;
    }

    void End((string, ZombieAudioType) key, ClipInfo voice)
    {
        voice.audioSource.Stop();
        voice.zombieTrans = null;
        typeInfoArray[(int)voice.type].current--;
        clipInfoDict.Remove(key);
        pool.Push(voice);
    }

    sealed class TypeInfo(float volumeMul, int max, float interval)
    {
        public readonly float volumeMul = volumeMul;
        public int current;
        public double lastCallTime = double.NegativeInfinity;

        public bool CanPlay => current < max && Time.Real - lastCallTime >= interval;
    }

    sealed class ClipInfo(AudioSource audioSource)
    {
        const float MouthHeight = 3;

        public readonly AudioSource audioSource = audioSource;
        public SceneObject? zombieTrans;
        public ZombieAudioType type;
        public double playTime;

        /// <summary>In seconds; null until a delayed clip has started.</summary>
        public float? length;

        public void FollowZombie()
        {
            if (zombieTrans.Alive() is { } zombie)
                audioSource.Owner.Position = zombie.Position + Vector3.UnitY * MouthHeight;
        }
    }
}
