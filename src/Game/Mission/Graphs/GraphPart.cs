using System.Reflection;

namespace Linxi.Game;

/// <summary>A node or a task of a logic graph.</summary>
public abstract class GraphPart : Component, IValidatable, IHasVariables
{
    /// <summary>The graph to which the node or task belongs.</summary>
    public LogicRoot root => field ??= Owner.GetAbove<LogicRoot>()!;

    public string? ValidationError
    {
        get
        {
            if (root == null) return "it belongs below a LogicRoot";
            var unknown = VariablesUsed.FirstOrDefault(name => !root.blackBoard.Has(name));
            return unknown == null
                ? Mistake
                : $"there is no variable \"{unknown}\"{Spelling.Hint(unknown, root.blackBoard.Names)}";
        }
    }

    protected Blackboard blackBoard => root.blackBoard;

    /// <summary>Describes what is wrong with the settings, apart from unknown variables.</summary>
    protected virtual string? Mistake => null;

    protected virtual IEnumerable<string> VariablesUsed => GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
        .Select(setting => (setting.GetValue(this) as Parameter)?.Variable).OfType<string>();
}
