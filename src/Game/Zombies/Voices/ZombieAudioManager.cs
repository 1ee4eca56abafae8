namespace Linxi.Game;

/// <summary>Plays the enemies' voices from where they stand, and keeps them from piling up.</summary>
public sealed class ZombieAudioManager : Component
{
    const float minTimeScale = 0.75f;
    const float FullVolumeWithin = 10, SilentBeyond = 150;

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
    readonly Stack<ClipInfo> spare = new();

    public static ZombieAudioManager INSTANCE =>
        field = field.Alive() ?? new SceneObject(nameof(ZombieAudioManager)).Add<ZombieAudioManager>();

    /// <summary>Does nothing while the same voice is heard, or its type has too many or has had one just now.</summary>
    /// <param name="zombieTrans">Where it comes from; without it the voice is flat.</param>
    /// <param name="pitch">Drawn for each voice unless given.</param>
    public static void Play(
        string clipName, ZombieAudioType type, SceneObject? zombieTrans = null,
        float delay = 0, float volMul = 1, float? pitch = null)
    {
        if (!Profile.soundEnable || INSTANCE.Admit(clipName, type) is not { } voice) return;
        voice.zombieTrans = zombieTrans;
        voice.audioSource.Volume *= volMul;
        voice.audioSource.Pitch = pitch ?? Rng.Looks.Range(0.8f, 1.2f);
        (voice.playTime, voice.length) = (Time.Real + delay, null);
        if (delay <= 0) INSTANCE.Start(voice);
        INSTANCE.clipInfoDict[(clipName, type)] = voice;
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

    ClipInfo? Admit(string clipName, ZombieAudioType type)
    {
        var limits = typeInfoArray[(int)type];
        if (clipInfoDict.ContainsKey((clipName, type)) || !limits.HasRoom) return null;
        if (ClipManager.PickClip(clipName) is not { } clip) return null;
        limits.current++;
        limits.lastCallTime = Time.Real;

        var voice = spare.Count > 0 ? spare.Pop() : new ClipInfo(MakeSource());
        voice.type = type;
        voice.audioSource.Clip = clip;
        voice.audioSource.Volume = limits.volumeMul;
        return voice;
    }

    SoundSource MakeSource() =>
        new SceneObject("Voice", Owner).Add(new SoundSource { Near = FullVolumeWithin, Far = SilentBeyond });

    void Start(ClipInfo voice)
    {
        var source = voice.audioSource;
        source.Blend = voice.zombieTrans == null ? 0 : 1;
        source.Pitch *= Math.Clamp(Time.Speed, minTimeScale, 1);
        (voice.playTime, voice.length) = (Time.Real, source.Clip!.Length / source.Pitch);
        voice.FollowZombie();
        source.Play();
        if (voice.type != ZombieAudioType.APPROACH) return;
        // The one that is closing in must be heard above the rest.
        foreach (var other in clipInfoDict.Values)
            other.audioSource.Volume /= 2;
    }

    void End((string, ZombieAudioType) key, ClipInfo voice)
    {
        voice.audioSource.Stop();
        voice.zombieTrans = null;
        typeInfoArray[(int)voice.type].current--;
        clipInfoDict.Remove(key);
        spare.Push(voice);
    }

    sealed class TypeInfo(float volumeMul, int max, float interval)
    {
        public readonly float volumeMul = volumeMul;
        public int current;
        public double lastCallTime = double.NegativeInfinity;

        public bool HasRoom => current < max && Time.Real - lastCallTime >= interval;
    }

    sealed class ClipInfo(SoundSource audioSource)
    {
        const float MouthHeight = 3;

        public readonly SoundSource audioSource = audioSource;
        public SceneObject? zombieTrans;
        public ZombieAudioType type;
        public double playTime;

        /// <summary>None while it waits for its time.</summary>
        public float? length;

        public void FollowZombie()
        {
            if (zombieTrans.Alive() is { } zombie)
                audioSource.Owner.Position = zombie.Position + Vector3.UnitY * MouthHeight;
        }
    }
}
