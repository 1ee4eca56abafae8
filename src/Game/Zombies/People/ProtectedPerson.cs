namespace Linxi.Game;

/// <summary>A living person whom zombies attack: he flinches, shows his wounds, cries out and speaks.</summary>
public abstract class ProtectedPerson : ZombieTarget
{
    const float MinAttackedInterval = 3;
    const float AttackedSeedMax = 0.7f, IgnoredBlow = 0.2f;
    static readonly Color HurtTint = new(1, 0.4f, 0.4f);

    /// <summary>Tints the body of somebody who is hurt.</summary>
    public TweenMatMainColor? colorTweener;

    /// <summary>The speech bubble that is copied for each remark.</summary>
    public SceneObject? talkViewSample;

    /// <summary>The suffix of the person's voice clips: "_m" or "_f".</summary>
    public string voice = "_m";

    SceneObject? bubble;
    double lastAttackedTime = double.NegativeInfinity;

    protected ProtectedPerson() => maxBlood = 200;

    public bool isDead { get; private set; }
    public bool isHurt { get; private set; }
    public int state { get; protected set; }

    /// <summary>The chance that the person ignores the next blow instead of flinching. Every ignored blow lowers it.</summary>
    public float attackedSeed { get; private set; } = 0.5f;

    public Animator anim => field ??= Owner.GetBelow<Animator>()!;

    protected float timer { get; set; }
    protected double SecondsSinceFlinch => Time.Now - lastAttackedTime;
    protected static bool MissionHasEnded => HeroController.INSTANCE is not { isLoaded: false };

    /// <summary>Whether the person reacts to blows now, besides losing health.</summary>
    protected virtual bool ShowsBlows => true;

    float hurtHp => maxBlood / 2;

    public override void Show()
    {
        ReadParameters(Parameters);
        base.Show();
    }

    protected virtual void ReadParameters(ParameterReader parameters) => parameters.ReadPositive(ref maxBlood);

    protected sealed override void Step()
    {
        if (isDead || MissionHasEnded) Rest();
        else ProcessState();
    }

    protected abstract void ProcessState();

    /// <summary>Called instead of <see cref="ProcessState"/> when the person is dead or the mission is over.</summary>
    protected virtual void Rest() { }

    protected sealed override void PlayHitFeedback()
    {
        if (isDead || MissionHasEnded || !ShowsBlows) return;
        bool isFirstWound = !isHurt && blood <= hurtHp;
        isHurt |= isFirstWound;
        base.PlayHitFeedback();
        TakeBlow(isFirstWound);
    }

    /// <param name="isFirstWound">Whether this blow has brought the health down to half.</param>
    protected virtual void TakeBlow(bool isFirstWound)
    {
        if (isHurt) ShowWounds();
    }

    protected sealed override void OnHealthDepleted()
    {
        if (isDead || MissionHasEnded) return;
        isDead = true;
        Cry("die");
        PlayDieAnim();
    }

    protected virtual void PlayDieAnim()
    {
        anim.CrossFade("DIE", 0.15f);
        anim.Speed = Rng.Gameplay.Range(0.85f, 1f);
        base.OnHealthDepleted();
    }

    /// <summary>Plays an animation state, unless the person ignores the blow.</summary>
    protected void TryFlinch(string animationState)
    {
        if (Rng.Gameplay.Value <= attackedSeed || SecondsSinceFlinch < MinAttackedInterval)
        {
            attackedSeed -= IgnoredBlow;
            return;
        }
        attackedSeed = AttackedSeedMax;
        lastAttackedTime = Time.Now;
        anim.CrossFade(animationState, 0.01f);
        Cry("hurt");
    }

    /// <summary>Shows a speech bubble with a word of the table, or else with the bubble's own text.</summary>
    protected void Say(string wordKey = "")
    {
        if (talkViewSample == null) return;
        bubble.Alive()?.Destroy();
        bubble = talkViewSample.Copy(talkViewSample.Parent);
        if (wordKey != "") bubble.GetBelow<Label>()!.Word = wordKey;
        bubble.Active = true;
        Cry("call");
    }

    void Cry(string action) => AudioManager.INSTANCE.PlayAt($"Person/{action}{voice}", Owner.Position);

    void ShowWounds()
    {
        if (colorTweener == null) return;
        colorTweener.from = colorTweener.Value;
        colorTweener.to = Color.Lerp(Color.White, HurtTint, Math.Clamp(1 - blood / maxBlood, 0, 1));
        colorTweener.Replay();
    }
}
