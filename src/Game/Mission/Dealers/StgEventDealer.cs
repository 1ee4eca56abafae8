namespace Linxi.Game;

/// <summary>Executes one stage event after its delay. A blocking event starts the next one when it finishes.</summary>
public abstract class StgEventDealer : Component
{
    float delay, timer;
    string title = "";

    protected static HeroController Hero => HeroController.INSTANCE!;

    /// <summary>True until the event's delay has passed.</summary>
    protected bool isWaiting { get; private set; } = true;

    /// <summary>Whether the next event waits for this dealer.</summary>
    protected bool BlocksScript { get; private set; }

    /// <summary>The event that the dealer plays and what it still waits for, for the developers' overlay.</summary>
    public string Status => $"{title} {Missing}".TrimEnd();

    protected virtual string Missing => "";

    public static void Start(StgEventAbs stgEvent)
    {
        if (stgEvent is StgEventHeroBorn born) StgHeroBornDealer.Place(born);
        else if (DealerFor(stgEvent) is { } dealer)
        {
            dealer.Begin(stgEvent, blocksScript: stgEvent.isBlock);
            if (stgEvent.isBlock) return;
        }
        else Log.Warning($"Event {Hero.eventIndex} is of type {(int)stgEvent.type}, which cannot be played");
        Hero.StartCurrentEvent();
    }

    protected void Begin(StgEventAbs stgEvent, bool blocksScript)
    {
        delay = stgEvent.delay;
        BlocksScript = blocksScript;
        title = $"event {Hero.eventIndex} {stgEvent.type}";
        if (blocksScript) Hero.BeginBlockingEvent(this);
        new SceneObject(GetType().Name).Add(this);
    }

    protected sealed override void Step()
    {
        if (HeroController.INSTANCE is not { IsPlaying: true }) return;
        if (isWaiting && (timer += Time.Delta) >= delay)
        {
            isWaiting = false;
            Execute();
        }
        if (!isWaiting && On) Tick();
    }

    /// <summary>Called once, after the delay.</summary>
    protected virtual void Execute() { }

    /// <summary>Called in every step from <see cref="Execute"/> until the dealer has finished.</summary>
    protected virtual void Tick() { }

    protected void UnblockScript()
    {
        if (!BlocksScript) return;
        BlocksScript = false;
        HeroController.INSTANCE?.EndBlockingEvent(this);
    }

    protected void Finish()
    {
        On = false;
        Owner.Destroy();
        UnblockScript();
    }

    static StgEventDealer? DealerFor(StgEventAbs stgEvent) => stgEvent switch
    {
        StgEventHeroMove move => new StgHeroMoveDealer(move),
        StgEventConversation conversation => new StgConversationDealer(conversation),
        StgEventZombieBorn waves => new StgZombieBornDealer(waves.Waves),
        StgEventNPCMove npc => new StgNPCMoveDealer(npc),
        StgEventPrefabBorn prefab => new StgPrefabBornDealer(prefab),
        StgEventPrefabBornZombie prefab => new StgPrefabBornZombieDealer(prefab),
        _ => null,
    };
}
