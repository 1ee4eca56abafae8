namespace Linxi.Game;

/// <summary>Five stars to choose from. The answer can be sent once one is chosen.</summary>
public sealed class RateStars : BoxPanel
{
    /// <summary>The star buttons. The child "lit" of each is shown up to the chosen one.</summary>
    public SceneObject stars;

    int rating;

    public override void Show(string detail)
    {
        View?.okButton.Usable = false;
        foreach (var (index, star) in stars.Children.Index())
            star.Require<Button>().Clicked += () => Choose(index + 1);
    }

    public override bool MayAccept()
    {
        RateController.RatingSubmit($"{rating}");
        return true;
    }

    void Choose(int chosen)
    {
        if (!TakesClicks) return;
        rating = chosen;
        foreach (var (index, star) in stars.Children.Index())
            star.Child("lit")!.Active = index < rating;
        View?.okButton.Usable = true;
        AudioManager.INSTANCE.PlayIgnoreTimeScale("UI/button2");
    }
}
