namespace Linxi.Game;

/// <summary>Tells the player about problems with the save, on screens that can wait for the answer.</summary>
public sealed class SaveNotice : Component
{
    protected override void Step()
    {
        if (Boxes.TakeKeys || !Preferences.Problems.TryDequeue(out var problem)) return;
        string key = problem switch
        {
            SaveProblem.DiskFull => "box_save_full",
            SaveProblem.Damaged => "box_save_damaged",
            _ => "box_save_locked",
        };
        Box.Tell(key, Preferences.Folder);
    }
}
