namespace Linxi.Game;

/// <summary>Pulsing blood at the screen's edges, stronger with less health.</summary>
public sealed class GameHeroStateBlood : Component
{
    static readonly Vector2 Overhang = new(100, 50);

    public RiverCrabSwitch spriteSwitch;

    protected override void Step()
    {
        if (spriteSwitch.GetObjectComponent<Image>("") is not { } image) return;
        image.Size = UICamera.Size + Overhang;
        var alphaTweener = image.Owner.Require<TweenAlpha>();
        alphaTweener.to = 1 - HeroController.INSTANCE?.hp / HeroController.maxHp ?? 0;
        alphaTweener.from = alphaTweener.to * 2 / 3;
    }
}
