namespace Linxi.Game;

/// <summary>Pulsing blood at the screen's edges, stronger with less health.</summary>
public sealed class GameHeroStateBlood : Component
{
    static readonly Vector2 Overhang = new(100, 50);

    public RiverCrabSwitch spriteSwitch;

    Image image;
    TweenAlpha alphaTweener;

    public void ResetSprite()
    {
        image = spriteSwitch.GetObjectComponent<Image>("")!;
        alphaTweener = image.Owner.Require<TweenAlpha>();
        image.Size = UICamera.Size + Overhang;
    }

    protected override void Step()
    {
        ResetSprite();
        alphaTweener.to = 1 - HeroController.INSTANCE?.hp / HeroController.maxHp ?? 0;
        alphaTweener.from = alphaTweener.to * 2 / 3;
    }
}
