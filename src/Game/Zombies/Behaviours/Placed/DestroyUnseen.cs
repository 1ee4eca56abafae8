namespace Linxi.Game;

/// <summary>Destroys its object after a time, in game seconds, as soon as the player can't see it.</summary>
public sealed class DestroyUnseen : Component
{
    public float destroyTime;

    float timer;

    protected override void Step()
    {
        timer += Time.Delta;
        if (timer >= destroyTime && UnseenPlace.Hides(Owner.Position)) Owner.Destroy();
    }
}
