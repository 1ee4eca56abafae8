using System.Collections;

namespace Linxi.Game;

/// <summary>Switches off the colliders of the panes below it, for a thing of several panes that is hit as one.</summary>
public sealed class CshatterAllBreak : Component
{
    public bool isCloseSubColliders;

    const float Delay = 0.5f;

    protected override void Started()
    {
        if (isCloseSubColliders) StartCoroutine(CloseColliders());
    }

    IEnumerator CloseColliders()
    {
        yield return Wait.Seconds(Delay);
        foreach (var tool in Owner.GetAllBelow<CShatterTool>())
            tool.Owner.Get<Collider>()?.On = false;
    }
}
