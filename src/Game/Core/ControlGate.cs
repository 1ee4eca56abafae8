namespace Linxi.Game;

/// <summary>A control that several things may take from the player at a time: it is open while nobody holds it.</summary>
public sealed class ControlGate
{
    readonly List<Component> holders = [];

    public bool IsOpen => holders.TrueForAll(static holder => holder.IsDestroyed);

    /// <summary>Closes the control until the holder releases it or is destroyed. Holding it twice is the same as once.</summary>
    public void Hold(Component holder)
    {
        if (!holders.Contains(holder)) holders.Add(holder);
    }

    /// <summary>Ends this holder's own hold. The control stays closed while anybody else holds it.</summary>
    public void Release(Component holder) => holders.Remove(holder);
}
