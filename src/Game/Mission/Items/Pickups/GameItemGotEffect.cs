namespace Linxi.Game;

/// <summary>Shows what the hero has just collected, at the place where it was.</summary>
public sealed class GameItemGotEffect : Component
{
    const string TemplatePath = "Effect/GotEffect";

    /// <summary>The maximum number of these effects at a time.</summary>
    const int Max = 10;

    public Sprite sprite;
    public Label label;
    public TweenPosition rise;
    public TweenUIPanel fade;

    public static void Show(string spriteName, string labelText, Vector3 position)
    {
        if (PrefabResources.Get(TemplatePath) is not { } template) return;
        var effect = EffectPools.Of(template, Max).Take(position, Quaternion.Identity).Require<GameItemGotEffect>();
        effect.sprite.Image = spriteName;
        effect.label.Text = labelText;
        effect.rise.Replay();
        effect.fade.Replay();
    }

    public void ShowEnd() => Owner.Active = false;

    protected override void Created() => fade.onFinished = _ => ShowEnd();
}
