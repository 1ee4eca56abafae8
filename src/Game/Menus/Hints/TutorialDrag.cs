using System.Collections;

namespace Linxi.Game;

/// <summary>A hint that asks for a drag. Enter or a click does it for the player.</summary>
public sealed class TutorialDrag : TutorialHint
{
    const float DragSpeed = 12;

    /// <summary>The distance to drag, in interface units.</summary>
    public float dragDist = 300;

    float currentDrag;

    public TutorialDrag() => lastTime = 3;

    protected override bool HasActed => currentDrag >= dragDist;

    public override void OnDrag(Vector2 delta)
    {
        if (Pass(listener => listener.OnDrag(delta))) currentDrag += delta.Length();
    }

    public override void OnClick() => StartCoroutine(DragAcross());

    IEnumerator DragAcross()
    {
        while (!HasActed)
        {
            OnDrag(new(DragSpeed, 0));
            yield return null;
        }
    }
}
