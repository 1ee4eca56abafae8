namespace Linxi.Game;

/// <summary>Blood at the edge of the view that pulses the more strongly, the less health is left.</summary>
public sealed class GameHeroStateBlood : Component
{
    static readonly Vector2 Overhang = new(100, 50);

    public RiverCrabSwitch spriteSwitch;

    Sprite sprite;
    TweenAlpha alphaTweener;

    public void ResetSprite()
    {
        sprite = spriteSwitch.GetObjectComponent<Sprite>("")!;
        alphaTweener = sprite.Owner.Require<TweenAlpha>();
        sprite.Size = InterfaceCamera.Size + Overhang;
    }

    protected override void Step()
    {
        ResetSprite();
        alphaTweener.to = 1 - HeroController.INSTANCE?.hp / HeroController.maxHp ?? 0;
        alphaTweener.from = alphaTweener.to * 2 / 3;
    }
}
