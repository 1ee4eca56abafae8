namespace Linxi.Game;

/// <summary>Shows what the hero has just collected, at the place where it was. At most ten are there, and used again.</summary>
public sealed class GameItemGotEffect : Component
{
    const string TemplatePath = "Effect/GotEffect";
    const int max = 10;

    public Sprite sprite;
    public Label label;
    public TweenPosition rise;
    public TweenUIPanel fade;

    bool isAvailable => !Owner.Active;

    public static void Show(string spriteName, string labelText, Vector3 position)
    {
        if (Take() is not { } effect) return;
        effect.sprite.Image = spriteName;
        effect.label.Text = labelText;
        effect.Owner.Position = position;
        effect.Owner.Active = true;
        effect.rise.Replay();
        effect.fade.Replay();
    }

    public void ShowEnd() => Owner.Active = false;

    protected override void Created() => fade.onFinished = _ => ShowEnd();

    static GameItemGotEffect? Take()
    {
        if (GameEffectRoot.INSTANCE?.rootTrans is not { } root) return null;
        var made = root.GetAllBelow<GameItemGotEffect>();
        return made.Find(effect => effect.isAvailable)
            ?? (made.Count < max ? PrefabResources.Get(TemplatePath)?.Copy(root).Get<GameItemGotEffect>() : made[0]);
    }
}
