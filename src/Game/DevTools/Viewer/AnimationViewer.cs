/*
 * Shows one model driven by one state machine. The buttons for the previous and next entry all
 * lead to Show, which replaces the subject, connects its animator and rebuilds the controls.
 * Started shows the first pair, and until then Animator throws. LateStep keeps the orbit on the
 * subject and refreshes the state's label. The gizmos hold the subject, so their drawings follow
 * each change.
 */
namespace Linxi.Game;

/// <summary>The scene "_viewer", which plays any state machine on any model and shows its parameters and events.</summary>
public sealed class AnimationViewer : Component
{
    const int VisibleEvents = 5;
    const float FloorExtent = 100;

    public SceneObject orbit, stateTemplate, parameterTemplate;
    public RigGizmos gizmos;
    public Label modelLabel, stateMachineLabel, stateLabel, eventLabel;

    readonly List<string> events = [];
    /// <summary>
    /// The copies made for the current subject, kept so that the next Show can destroy them.
    /// </summary>
    readonly List<SceneObject> controls = [];
    int model, stateMachine;

    /// <summary>The templates of the enemies, which include colliders, followed by all models.</summary>
    public List<ContentFile> Models { get; } = [.. Files("Prefabs/Zombie/", ".xml"), .. Files("Models/", ".glb")];

    public List<ContentFile> StateMachines { get; } = [.. Files("", ".machine")];
    public Animator Animator { get => field ?? throw new InvalidOperationException("No model is shown yet"); private set; }
    public IReadOnlyList<string> Events => events;

    public void PreviousModel() => Show(model - 1, stateMachine);

    public void NextModel() => Show(model + 1, stateMachine);

    public void PreviousStateMachine() => Show(model, stateMachine - 1);

    public void NextStateMachine() => Show(model, stateMachine + 1);

    /// <summary>
    /// Counts on the ViewedZombie that Show adds to each subject, bare models included.
    /// </summary>
    public void Burn() => Animator.Owner.Get<ViewedZombie>()!.BurnToDie();

    public void Outline(bool shown)
    {
        var zombie = Animator.Owner.Get<ViewedZombie>()!;
        if (shown) zombie.AddIFEffect();
        else zombie.RemoveIFEffect();
    }

    /// <summary>
    /// Takes a share of a full turn: 0.25 gives 90 degrees.
    /// </summary>
    public void Turn(float fraction) => orbit.Euler = new Vector3(0, fraction * 360, 0);

    public void ShowBones(bool shown) => gizmos.ShowsBones = shown;

    public void ShowColliders(bool shown) => gizmos.ShowsColliders = shown;

    public void Show(int modelIndex, int stateMachineIndex)
    {
        // Adding the count lets one step back from the first entry wrap to the last: with 10
        // models, -1 becomes 9 and 10 becomes 0. Both lists need at least one entry, as the
        // remainder by zero throws.
        model = (modelIndex + Models.Count) % Models.Count;
        stateMachine = (stateMachineIndex + StateMachines.Count) % StateMachines.Count;
        modelLabel.Text = Models[model].Name;
        stateMachineLabel.Text = StateMachines[stateMachine].Name;
        eventLabel.Text = "";
        events.Clear();

        // Removed at once, so that old and new subject never stand in the scene together.
        gizmos.Subject?.DestroyNow();
        var subject = gizmos.Subject = ScenePreview.Spawn(new ScenePreview.PreviewObject(Models[model].Path, Vector3.Zero, 0));
        // A template may bring its own animator; a model without one gets it here.
        Animator = subject.GetOrAdd<Animator>();
        Animator.StateMachine = StateMachines[stateMachine].As<AnimationStateMachine>();
        Animator.EventFired += LogEvent;
        // After burning down, the model is shown anew. The callback reads the fields when it runs,
        // so it follows the current choice.
        subject.Add(new ViewedZombie { typeName = Models[model].Name, BurntDown = () => Show(model, stateMachine) });
        // Comes after the state machine is set, because the controls are made from its states and
        // parameters.
        CreateControls();
    }

    protected override void Started() => Show(0, 0);

    protected override void LateStep()
    {
        var subject = Animator.Owner;
        // A clip that moves its body could carry it off the floor, so beyond 100 from the centre
        // it is put back.
        if (subject.Position.Length() > FloorExtent) subject.Position = Vector3.Zero;
        orbit.Position = subject.Position;
        stateLabel.Text = $"{Animator.State}  {Animator.NormalizedTime:0.00}";
    }

    /// <summary>
    /// Sorted by name within one call, so the order of the indices does not hang on that of the
    /// asset list.
    /// </summary>
    static IEnumerable<ContentFile> Files(string folder, string extension) =>
        Assets.Files.Where(file => file.Extension == extension && file.Path.StartsWith(folder)).OrderBy(file => file.Name);

    void CreateControls()
    {
        controls.ForEach(control => control.DestroyNow());
        controls.Clear();
        foreach (string state in Animator.StateMachine?.States.Keys ?? [])
        {
            var button = AddControl(stateTemplate).Require<Button>();
            button.Label!.Text = state;
            // Each button keeps the name from its own turn of the loop.
            button.Clicked += () => Animator.CrossFade(state, 0.15f);
        }
        foreach (var parameter in Animator.StateMachine?.Parameters.Values ?? [])
            AddControl(parameterTemplate).Require<ParameterRow>().Bind(Animator, parameter);
    }

    SceneObject AddControl(SceneObject template)
    {
        var control = template.Copy(template.Parent);
        // Padded with zeros so that names sort in the order of creation: 002 comes before 010.
        control.Name = $"{controls.Count:000}";
        control.Active = true;
        control.GetAbove<Grid>()!.ArrangeLater();
        controls.Add(control);
        return control;
    }

    void LogEvent(ClipEvent clipEvent)
    {
        // The whole history stays in the list until the next Show; only the label is cut to the
        // last five.
        events.Add($"{clipEvent.Call}({clipEvent.Argument})");
        eventLabel.Text = string.Join('\n', events.TakeLast(VisibleEvents));
    }
}
