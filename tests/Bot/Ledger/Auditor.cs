namespace Linxi.Bot;

/// <summary>Holds the ledger against every step of a game. What is wrong is an error in its log, which ends the run.</summary>
sealed class Auditor(MonkeyReport report) : Component
{
    const int StepsToSettle = 60;

    Ledger? ledger;
    int stepsInMenu;

    /// <summary>Something may have been won: in a mission, by coming back from it, or by what a dialog tells right now.</summary>
    bool IsRewarded => stepsInMenu < StepsToSettle
        || Boxes.Open.Exists(box => box.Panel is "Menu/Dialogs/Rewards" or "Menu/Dialogs/LevelUp");

    public static void Watch(MonkeyReport report) => new SceneObject("auditor").Add(new Auditor(report)).Owner.Survive();

    protected override void LateStep()
    {
        if (!Profile.isLoaded) return;
        stepsInMenu = Trial.IsInMenu ? stepsInMenu + 1 : 0;
        ledger ??= new(report);
        if (ledger.Check(IsRewarded) is { } fault) Log.Error(fault);
    }
}
