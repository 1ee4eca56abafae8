namespace Linxi.Host;

/// <summary>Calls back once in a run, when a given part of the way is done.</summary>
struct PartWay
{
    bool armed;

    public void Arm() => armed = true;

    public void Check(float factor, float part, Action? callback)
    {
        if (!armed || callback == null || factor < part) return;
        armed = false;
        callback();
    }
}
