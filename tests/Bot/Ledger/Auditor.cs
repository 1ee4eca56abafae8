namespace Linxi.Bot;

/// <summary>Checks the ledger in every step of a game. A mistake is logged as an error, which ends the run.</summary>
sealed class Auditor(MonkeyReport report) : Component
{
    const int StepsToSettle = 60;

    Ledger? ledger;
    int stepsInMenu;

    /// <summary>
    /// Whether something may have been won: in a mission, on the way back from it, or by the dialog that is open.
    /// </summary>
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
