namespace Linxi.Game;

/// <summary>Asks for a gift code and sends it.</summary>
public sealed class GiftButton : Component
{
    public void GiftClick()
    {
        AudioManager.INSTANCE.Play("UI/button2");
        Menu.Lock(this);
        GiftController.LoadOneGiftControl(Ask, () => Menu.Unlock(this));
    }

    void Ask()
    {
        Menu.Unlock(this);
        if (!IsDestroyed) InputBox.Show(WordResources.GetWord("gift_title"), WordResources.GetWord("gift_ask"), InputBoxSubmit);
    }

    void InputBoxSubmit(string code)
    {
        if (string.IsNullOrWhiteSpace(code)) return;
        Menu.Lock(this);
        GiftController.RequestGift(code, End);
    }

    void End()
    {
        Menu.Unlock(this);
        Menu.INSTANCE?.RefreshAll();
    }
}
