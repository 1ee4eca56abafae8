/*
 * Builds a state machine from XML in an order that its checks depend on. The base's entries are
 * copied first, then parameters are read, then states, whose motions and conditions are checked
 * against those parameters. Names of target states are only collected along the way and checked at
 * the end, so a state can refer to one further down. Mistakes are reported and the faulty part is
 * left out, but a machine is still returned.
 */
using System.Xml.Linq;

namespace Linxi.Host;

/// <summary>
/// Reads a .machine file. With "base" it begins as a copy of another machine and lists only the parameters and states
/// that differ; "start" names the first state, and "mirror" flips every clip from left to right.
/// </summary>
sealed class StateMachineReader(ContentFile file)
{
    /// <summary>
    /// This dictionary and the next become part of the finished machine without a copy, so a reader
    /// serves for one Read.
    /// </summary>
    readonly Dictionary<string, ParameterInfo> parameters = [];
    readonly Dictionary<string, AnimationState> states = [];
    readonly List<(XElement Element, string Name)> stateReferences = [];

    public AnimationStateMachine Read()
    {
        var root = file.ReadXml("StateMachine");
        var head = file.Fill(new StateMachineElement(), root);
        foreach (var (name, parameter) in head.Base?.Parameters.AsEnumerable() ?? [])
            parameters[name] = parameter;
        // The state objects are shared with the base, but they name their successors by string. An
        // inherited state therefore leads to this machine's version of a state that is replaced
        // here.
        foreach (var (name, state) in head.Base?.States.AsEnumerable() ?? [])
            states[name] = state;
        foreach (var element in root.Elements().Where(element => element.Name != "State"))
            ReadParameter(element);
        foreach (var element in root.Elements("State"))
            ReadState(element);

        string start = head.Start ?? head.Base?.Start ?? root.Element("State")?.Attribute("name")?.Value ?? "";
        // The start is checked along with the rest and reported at the root. The base's references
        // aren't listed again: states can be replaced here but not removed.
        foreach (var (element, name) in stateReferences.Append((root, start)))
        {
            if (!states.ContainsKey(name))
                file.Report(element, $"there is no state \"{name}\"{Spelling.Hint(name, states.Keys)}");
        }
        // Mirroring a mirrored base cancels out, since true != true is false.
        return new AnimationStateMachine(file.Name, parameters, states, start, head.Mirror != (head.Base?.Mirrored ?? false));
    }

    void ReadParameter(XElement element)
    {
        // The element name must match a member of ParameterKind, so renaming a member changes the
        // file format.
        if (!Enum.TryParse(element.Name.LocalName, out ParameterKind kind))
        {
            file.Report(element, $"{element.Name}: expected Float, Bool, Curve or State");
            return;
        }
        var attributes = file.Fill(new ParameterElement(), element);
        parameters[attributes.Name] = new ParameterInfo(attributes.Name, kind, attributes.Ease);
    }

    void ReadState(XElement element)
    {
        var attributes = file.Fill(new StateElement(), element);
        if (element.Elements().Where(inner => inner.Name != "Go").ToArray() is not [var played])
        {
            file.Report(element, "expected one Clip, Blend or Pick in the state");
            return;
        }
        // MotionReader has already reported the mistake. If the base has a state of this name,
        // that one stays in place.
        if (new MotionReader(file, parameters).Read(played) is not { } motion) return;
        if (attributes.Next != null) stateReferences.Add((element, attributes.Next));
        // Without an explicit loop attribute, a state loops exactly when it has no next state.
        // Transitions keep their order in the file, and the animator takes the first that is due.
        states[attributes.Name] = new AnimationState(attributes.Name, motion)
        {
            Speed = attributes.Speed,
            Loop = attributes.Loop ?? attributes.Next == null,
            RootMotion = attributes.Walk,
            Next = attributes.Next,
            NextSeconds = attributes.Seconds,
            Transitions = [.. element.Elements("Go").Select(ReadTransition).OfType<Transition>()],
        };
    }

    Transition? ReadTransition(XElement element)
    {
        var attributes = file.Fill(new GoElement(), element);
        // Recorded before the conditions are checked, so that a wrong target is reported even if
        // they are faulty too.
        stateReferences.Add((element, attributes.To));
        (string Name, bool Value)[] conditions =
            [.. attributes.When.Select(name => (name.TrimStart('!'), !name.StartsWith('!')))];
        // An empty list is refused because IsDue would hold at once and the state would be left as
        // soon as it began. "!Attack" has become ("Attack", false) here.
        if (conditions.Length > 0 && conditions.All(test => parameters.GetValueOrDefault(test.Name)?.Kind == ParameterKind.Bool))
            return new Transition(attributes.To, conditions, attributes.Seconds);
        file.Report(element, "when: expected bools of this machine, such as \"Attack\" or \"Stand|!Attack\"");
        return null;
    }

    sealed class StateMachineElement
    {
        public AnimationStateMachine? Base = null;
        public string? Start = null;
        public bool Mirror = false;
    }

    sealed class ParameterElement
    {
        public string Name = "";
        /// <summary>
        /// Becomes the SmoothTime of the parameter; at 0, blends follow the value without delay.
        /// </summary>
        public float Ease = 0;
    }

    sealed class StateElement
    {
        public string Name = "";
        public float Speed = 1;
        public float Walk = 0;
        public bool? Loop = null;
        public string? Next = null;
        /// <summary>
        /// The length of the cross-fade to Next, not of the state itself.
        /// </summary>
        public float Seconds = 0.2f;
    }

    sealed class GoElement
    {
        public string To = "";
        public string[] When = [];
        public float Seconds = 0.2f;
    }
}
