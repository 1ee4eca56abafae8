/*
 * Keeps the notice behind a list entry, so that a click can hand it to the MenuNotice above;
 * SetData must therefore run before OnChoose.
 */
namespace Linxi.Game;

/// <summary>One entry of the notice board's list.</summary>
public sealed class NoticeUIItem : Component
{
    public SceneObject select;
    public Label title;

    public NoticeData data { get; private set; } = null!;

    public void SetData(NoticeData fdata)
    {
        data = fdata;
        title.Text = fdata.noticeTitle;
    }

    public void OnChoose()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        Owner.GetAbove<MenuNotice>()!.OnContentSelect(data);
    }
}
