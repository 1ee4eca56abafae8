namespace Linxi.Game;

/// <summary>
/// Leads a new player through the menu after the first mission. Its hints are the lines of "objList" in the layout; each
/// waits until the menu is free, and one whose target isn't there is skipped.
/// </summary>
public sealed class Tutorial : Component
{
    // How long a hint waits for its target, as a page may still be filling.
    const float Patience = 1;

    public SceneObject objList, skip;
    public TutorialSpotlight spotlight;

    float waited;

    public static Tutorial? INSTANCE { get => field.Alive(); private set; }

    public TutorialHint? shown { get; private set; }

    /// <summary>Starts the tutorial at the named hint, or at the first.</summary>
    public static void Begin(string hint = "")
    {
        Constants.isTutorial = true;
        Constants.tutorialStep = 0;
        var tutorial = Assets.Get<Template>("Menu/Tutorial")!.Copy().Require<Tutorial>();
        if (hint != "") Constants.tutorialStep = tutorial.objList.Children.ToList().FindIndex(line => line.Name == hint);
    }

    public void EndTutorial() => Owner.Destroy();

    protected override void Created()
    {
        INSTANCE = this;
        skip.Active = false;
        foreach (var hint in objList.Children)
            hint.Active = false;
    }

    protected override void Step()
    {
        if (shown == null) Refresh();
        else if (shown.IsDone || !shown.HasTarget) Next();
        else spotlight.Show(shown);
    }

    // The tutorial also ends with the menu, when a mission starts.
    protected override void Destroyed() => Constants.isTutorial = false;

    /// <summary>Shows the hint of the current step as soon as that is possible, or ends the tutorial after the last.</summary>
    void Refresh()
    {
        if (Constants.tutorialStep >= objList.Children.Count)
        {
            EndTutorial();
            return;
        }
        if (!Menu.isTouchable || Boxes.TakeKeys) return;
        var hint = objList.Children[Constants.tutorialStep].Require<TutorialHint>();
        waited += Time.RealDelta;
        if (hint.HasTarget)
        {
            shown = hint;
            spotlight.Show(hint);
            hint.Owner.Active = skip.Active = true;
            RecordUtil.recordEvent("TUTORIAL", Constants.tutorialStep);
        }
        else if (waited >= Patience) Next();
    }

    void Next()
    {
        shown?.Owner.Active = false;
        shown = null;
        spotlight.Hide();
        waited = 0;
        Constants.tutorialStep++;
    }
}
