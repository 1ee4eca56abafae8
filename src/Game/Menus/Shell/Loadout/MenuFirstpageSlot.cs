namespace Linxi.Game;

/// <summary>A slot of the first page: something that the player takes along, or nothing yet.</summary>
public abstract class MenuFirstpageSlot : Component
{
    public Label titleLabel;
    public SceneObject addInfoObj, selectedSpriteObj;

    /// <summary>Empty if the slot is.</summary>
    public string Good { get; private set; } = "";

    public bool isEquiped => Good != "";

    /// <summary>Leads to where an empty slot can be filled.</summary>
    protected abstract string Route { get; }

    /// <returns>Whether the slot has been filled with something else.</returns>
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

    /// <summary>Shows it, if the player has it and it is there.</summary>
    protected abstract bool Fill(string name);
}
