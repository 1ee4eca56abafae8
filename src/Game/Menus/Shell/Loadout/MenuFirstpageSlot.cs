namespace Linxi.Game;

/// <summary>A slot for a weapon or an item that the player takes along.</summary>
public abstract class MenuFirstpageSlot : Component
{
    public Label titleLabel;
    public SceneObject addInfoObj, selectedSpriteObj;

    /// <summary>The name of the weapon or item, or empty.</summary>
    public string Good { get; private set; } = "";

    public bool isEquiped => Good != "";

    /// <summary>The route to the screen on which an empty slot can be filled.</summary>
    protected abstract string Route { get; }

    /// <returns>Whether something else is in the slot now.</returns>
    public bool Show(string name)
    {
        string before = Good;
        Good = Fill(name) ? name : "";
        addInfoObj.Active = !isEquiped;
        if (!isEquiped) titleLabel.Text = "";
        Owner.Require<Button>().Usable = isEquiped || MenuScreens.Find(Route) != null;
        return isEquiped && Good != before;
    }

    public void SetChecked(bool isChecked) => selectedSpriteObj.Active = isChecked;

    public void Click()
    {
        AudioManager.INSTANCE.Play("UI/tab");
        if (isEquiped) Owner.GetAbove<MenuFirstpage>()!.Select(this);
        else Menu.INSTANCE!.Go(Route);
    }

    /// <summary>Shows the weapon or item, and returns false if the player lacks it or it isn't downloaded.</summary>
    protected abstract bool Fill(string name);
}
