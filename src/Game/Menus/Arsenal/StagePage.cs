namespace Linxi.Game;

/// <summary>A page of the arsenal with a weapon or an item on the stage behind it.</summary>
public abstract class StagePage : MenuPage
{
    /// <summary>Shows that the stage is loading, and offers a retry when that has failed.</summary>
    public ListStatus status;

    MenuTurntable? stage;
    string percent = "";

    protected MenuTurntable? Stage => stage.Alive();

    public override void Show()
    {
        Leave();
        stage = MenuTurntable.Current;
        Stage?.Settled += Settled;
        base.Show();
    }

    public override void Hide()
    {
        Leave();
        base.Hide();
    }

    protected void ShowWeapon(string name)
    {
        percent = "";
        Stage?.Show(name);
        Stage?.loader?.downloadRoutineDelegate = (_, progress) => percent = $"{(int)(100 * progress)}%";
    }

    /// <summary>Called when the requested weapon or item is on the stage, or has failed to load.</summary>
    protected virtual void Settled() { }

    protected override void LateStep()
    {
        if (Stage is not { } shown) return;
        bool hasFailed = !shown.IsLoading && shown.loader is { failedError: not "" };
        if (shown.IsLoading) status.Wait();
        else if (hasFailed) status.Tell("list_failed", shown.Retry);
        else status.Owner.Active = false;
        status.label.Text = shown.IsLoading ? percent : "";
    }

    void Leave()
    {
        Stage?.Settled -= Settled;
        stage = null;
    }
}
