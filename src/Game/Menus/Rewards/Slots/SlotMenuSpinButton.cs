/*
 * Styles the button by the state that the slot menu sets: SetState changes text and usability at
 * once, while Step recolours the cap and glow every frame.
 */
namespace Linxi.Game;

public enum SlotButtonState { Paid, Free, Spinning }

/// <summary>Sets the text and lights of the slot machine's button.</summary>
public sealed class SlotMenuSpinButton : Component
{
    const float BlinkSeconds = 0.3f;

    /// <summary>
    /// Indexed by the value of SlotButtonState, so the rows must follow the enum's order. Only Paid
    /// has two different cap colours, so only its cap blinks.
    /// </summary>
    static readonly (string Word, Color Text, Color Cap, Color OtherCap)[] looks =
    [
        ("slots_spin", new(1, 0.92f, 0.2f), new(0.95f, 0.16f, 0.08f), new(0.62f, 0.07f, 0.04f)),
        ("slots_free", new(0.32f, 1, 0.32f), new(0.06f, 0.4f, 0.1f), new(0.06f, 0.4f, 0.1f)),
        ("slots_spinning", new(0.6f, 0.6f, 0), new(0.24f, 0.07f, 0.05f), new(0.24f, 0.07f, 0.05f)),
    ];

    public Image cap;
    public Sprite glow;
    public Label textLabel;
    public Button spin;

    float timer;

    public SlotButtonState state { get; private set; }

    public void SetState(SlotButtonState s)
    {
        state = s;
        textLabel.Text = WordResources.Format(looks[(int)s].Word, SlotMachine.Price.Text);
        textLabel.Color = looks[(int)s].Text;
        glow.Owner.Active = spin.Usable = s != SlotButtonState.Spinning;
    }

    protected override void Step()
    {
        // Wraps at 0.6 s: 0.3 s bright, then 0.3 s dim.
        timer = (timer + Time.RealDelta) % (2 * BlinkSeconds);
        var look = looks[(int)state];
        cap.Color = timer < BlinkSeconds ? look.Cap : look.OtherCap;
        glow.Color = look.Cap with { A = timer < BlinkSeconds ? 0.5f : 0.2f };
    }
}
