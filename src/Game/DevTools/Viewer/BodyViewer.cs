/*
 * Puts one body on display with one state machine and builds a button for each state and a row for
 * each parameter. Show does all the work: the stepping methods call it with a neighbouring index,
 * and Started calls it for the first pair. The drawing holds the subject, which Show destroys
 * before it puts the next one there. LateStep lets the orbit follow the body, wherever its clips
 * take it.
 */
namespace Linxi.Game;

/// <summary>The scene "_viewer": any body with any state machine, its states, parameters and events.</summary>
public sealed class BodyViewer : Component
{
    const int EventsShown = 5;
    const float EndOfTheFloor = 100;

    public SceneObject orbit, stateSample, parameterSample;
    public RigDrawing drawing;
    public Label bodyLabel, machineLabel, stateLabel, eventLabel;

    readonly List<string> events = [];
    readonly List<SceneObject> controls = [];
    /// <summary>
    /// Indices into the two lists, already wrapped by Show, so stepping by one from them is in
    /// order.
    /// </summary>
    int body, machine;

    /// <summary>The enemies' templates, which bring their colliders, and then every bare model.</summary>
    public List<ContentFile> Bodies { get; } = [.. Files("Prefabs/Zombie/", ".xml"), .. Files("Models/", ".glb")];

    public List<ContentFile> Machines { get; } = [.. Files("", ".machine")];
    /// <summary>
    /// Set by Show, so it is there only once Started has run.
    /// </summary>
    public Animator Animator { get; private set; }
    public IReadOnlyList<string> Events => events;

    public void PreviousBody() => Show(body - 1, machine);

    public void NextBody() => Show(body + 1, machine);

    public void PreviousMachine() => Show(body, machine - 1);

    public void NextMachine() => Show(body, machine + 1);

    /// <summary>
    /// The share runs over a full circle, so 0.5 turns the view by 180 degrees.
    /// </summary>
    public void Turn(float share) => orbit.Euler = new Vector3(0, share * 360, 0);

    public void ShowBones(bool shown) => drawing.ShowsBones = shown;

    public void ShowColliders(bool shown) => drawing.ShowsColliders = shown;

    public void Show(int bodyIndex, int machineIndex)
    {
        // Wraps in both directions: with 8 bodies, -1 + 8 leaves 7, and 8 + 8 leaves 0. An index
        // further below zero than the count would stay negative, and an empty list makes the
        // division throw.
        body = (bodyIndex + Bodies.Count) % Bodies.Count;
        machine = (machineIndex + Machines.Count) % Machines.Count;
        (bodyLabel.Text, machineLabel.Text, eventLabel.Text) = (Bodies[body].Name, Machines[machine].Name, "");
        events.Clear();

        // The old body must go first, as the next line overwrites the reference to it.
        drawing.Subject?.DestroyNow();
        var subject = drawing.Subject = Inspection.Put(new Inspection.Exhibit(Bodies[body].Path, Vector3.Zero, 0));
        // Uses the animator that the body brings, or adds one to a bare model.
        Animator = subject.GetOrAdd<Animator>();
        Animator.Machine = Machines[machine].As<Machine>();
        Animator.EventFired += Note;
        // Needs the machine assigned above, from which it reads states and parameters.
        MakeControls();
    }

    protected override void Started() => Show(0, 0);

    protected override void LateStep()
    {
        var subject = Animator.Owner;
        // Distance is measured from the origin, in height as well; past 100 the body starts over
        // at the centre, before the orbit takes its position.
        if (subject.Position.Length() > EndOfTheFloor) subject.Position = Vector3.Zero;
        orbit.Position = subject.Position;
        stateLabel.Text = $"{Animator.State}  {Animator.NormalizedTime:0.00}";
    }

    static IEnumerable<ContentFile> Files(string folder, string extension) =>
        Assets.Files.Where(file => file.Extension == extension && file.Path.StartsWith(folder)).OrderBy(file => file.Name);

    void MakeControls()
    {
        // Controls of the former machine name states that the new one may not have, so they are
        // cleared before others are added.
        controls.ForEach(control => control.DestroyNow());
        controls.Clear();
        foreach (string state in Animator.Machine?.States.Keys ?? [])
        {
            var button = AddControl(stateSample).Require<Button>();
            button.Label!.Text = state;
            // The animator is looked up at the click, while the state's name and the fade of 0.15
            // are fixed here.
            button.Clicked += () => Animator.CrossFade(state, 0.15f);
        }
        foreach (var parameter in Animator.Machine?.Parameters.Values ?? [])
            AddControl(parameterSample).Require<ParameterRow>().Bind(Animator, parameter);
    }

    SceneObject AddControl(SceneObject sample)
    {
        // The copy goes beside its sample under the same parent and is switched on by itself; the
        // sample stays as it is for the next copy.
        var control = sample.Copy(sample.Parent);
        control.Name = $"{controls.Count:000}";
        control.Active = true;
        // The sample must lie below a Grid, which is asked here to arrange itself again.
        control.GetAbove<Grid>()!.ArrangeLater();
        controls.Add(control);
        return control;
    }

    void Note(ClipEvent moment)
    {
        // Adds to the full record, which Events exposes, and shows its newest five entries with
        // the latest at the bottom.
        events.Add($"{moment.Call}({moment.Argument})");
        eventLabel.Text = string.Join('\n', events.TakeLast(EventsShown));
    }
}
