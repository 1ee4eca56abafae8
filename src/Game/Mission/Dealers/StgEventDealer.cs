namespace Linxi.Game;

/// <summary>Carries out one stage event: waits its delay, acts, and lets the list go on exactly once.</summary>
public abstract class StgEventDealer : Component
{
    StgEventAbs stgEvent;
    float timer;

    protected static HeroController Hero => HeroController.INSTANCE!;

    /// <summary>True until the event's delay has passed.</summary>
    protected bool isWaiting { get; private set; } = true;

    /// <summary>Whether the event list is waiting for this dealer.</summary>
    protected bool HoldsList { get; private set; }

    public static void Start(StgEventAbs stgEvent)
    {
        if (stgEvent is StgEventHeroBorn born) StgHeroBornDealer.Place(Hero, born);
        else if (DealerFor(stgEvent) is { } dealer)
        {
            dealer.Begin(stgEvent, holdsList: stgEvent.isBlock);
            if (stgEvent.isBlock) return;
        }
        else Log.Warning($"Event {Hero.eventIndex} is of kind {(int)stgEvent.type}, which cannot be played");
        Hero.StartCurrentEvent();
    }

    protected void Begin(StgEventAbs begun, bool holdsList)
    {
        stgEvent = begun;
        HoldsList = holdsList;
        if (holdsList) Hero.OpenEvent();
        new SceneObject(GetType().Name).Add(this);
    }

    protected sealed override void Step()
    {
        if (HeroController.INSTANCE is not { IsPlaying: true }) return;
        if (isWaiting && (timer += Time.Delta) >= stgEvent.delay)
        {
            isWaiting = false;
            Go();
        }
        if (!isWaiting && On) Continue();
    }

    /// <summary>Once, after the delay.</summary>
    protected virtual void Go() { }

    /// <summary>In every step from then on, until the dealer has finished.</summary>
    protected virtual void Continue() { }

    protected void ReleaseList()
    {
        if (!HoldsList) return;
        HoldsList = false;
        HeroController.INSTANCE?.CloseEvent();
    }

    protected void Finish()
    {
        On = false;
        Owner.Destroy();
        ReleaseList();
    }

    static StgEventDealer? DealerFor(StgEventAbs stgEvent) => stgEvent switch
    {
        StgEventHeroMove move => new StgHeroMoveDealer(move),
        StgEventConversation talk => new StgConversationDealer(talk),
        StgEventZombieBorn waves => new StgZombieBornDealer(waves.Waves),
        StgEventNPCMove person => new StgNPCMoveDealer(person),
        StgEventPrefabBorn thing => new StgPrefabBornDealer(thing),
        StgEventPrefabBornZombie trap => new StgPrefabBornZombieDealer(trap),
        _ => null,
    };
}
