namespace Linxi.Game;

/// <summary>The buttons of a developers' panel.</summary>
static class ActionButtons
{
    /// <summary>Fills the grid with copies of its template, one for each action.</summary>
    public static void Fill(Grid grid, SceneObject template, IEnumerable<(string Name, Action Run)> actions)
    {
        foreach (var old in grid.Owner.Children.Where(child => child != template).ToArray())
            old.DestroyNow();
        foreach (var (name, run) in actions)
        {
            var button = template.Copy(grid.Owner).Require<Button>();
            button.Owner.Active = true;
            button.Label!.Text = name;
            button.Clicked += run;
        }
        grid.Arrange();
    }
}
