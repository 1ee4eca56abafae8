namespace Linxi.Game;

/// <summary>The variables of a logic graph, by name.</summary>
public sealed class Blackboard(SceneObject owner)
{
    readonly Variable[] variables = [.. owner.Components.OfType<Variable>()];

    public IEnumerable<string> Names => variables.Select(variable => variable.id);

    /// <summary>The variable of that name. If there is none, logs an error and returns null.</summary>
    public Variable? this[string name]
    {
        get
        {
            foreach (var variable in variables)
                if (variable.id == name) return variable;
            Log.Error($"{name} not exist");
            return null;
        }
    }

    public bool Has(string name) => Names.Contains(name);
}
