namespace Linxi.Host;

/// <summary>A method that content binds by name, "CloseClick" or "Dialog.CloseClick", on the nearest object upwards.</summary>
public sealed record Operation(string? Class, string Name)
{
    public static Operation Parse(string text) => text.Split('.') switch
    {
        [var name] => new(null, name),
        [var className, var name] => new(className, name),
        _ => throw new FormatException("an operation such as CloseClick or Dialog.CloseClick"),
    };

    public void Invoke(SceneObject from, object? argument = null)
    {
        if (Receiver(from) is { } receiver) Messages.Deliver(receiver, Name, argument);
        else Log.Error($"Nothing at or above {from.Path} has the operation \"{Name}\"");
    }

    internal Component? Receiver(SceneObject? from)
    {
        for (; from != null; from = from.Parent)
        {
            foreach (var component in from.Components)
                if ((Class == null || component.GetType().Name == Class) && Messages.Has(component, Name)) return component;
        }
        return null;
    }
}
