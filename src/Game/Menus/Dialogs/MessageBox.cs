namespace Linxi.Game;

/// <summary>A modal dialog with a text, a close button, and an optional button to proceed.</summary>
public sealed class MessageBox : Component
{
    public const int TAG_ADVANCE_MESSAGE1 = 180, TAG_LOAD_FAILED = 181;

    public SceneObject rootObj;
    public Label titleLabel, contentLabel;
    public Button closeButton, proceedButton;

    Action? proceed;

    public static MessageBox? INSTANCE { get => field.Alive(); private set; }

    protected override void Created() => INSTANCE = this;

    public void Show(int tag, Action? onProceed = null)
    {
        const float ButtonOffset = 116;
        string key = tag == TAG_LOAD_FAILED ? "box_load_failed" : "box_age";
        titleLabel.Word = key;
        contentLabel.Word = key + "_text";
        proceed = onProceed;
        proceedButton.Owner.Active = proceed != null;
        closeButton.Owner.LocalPosition = closeButton.Owner.LocalPosition with { X = proceed == null ? 0 : -ButtonOffset };
        proceedButton.Owner.LocalPosition = proceedButton.Owner.LocalPosition with { X = ButtonOffset };
        rootObj.Active = true;
    }

    public void CloseClick()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/back");
        rootObj.Active = false;
    }

    public void ProceedClick()
    {
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button1");
        rootObj.Active = false;
        proceed?.Invoke();
    }
}
