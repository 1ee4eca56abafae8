namespace Linxi.Bot;

/// <summary>Does something at random with mouse or keyboard, in the middle of fades too.</summary>
sealed class RandomInput(HeadlessRun run, Random chance)
{
    static readonly Key[] keys =
    [
        Key.Enter, Key.Escape, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down, Key.Q, Key.E, Key.Digit1, Key.Digit4, Key.Digit6,
        Key.PageUp, Key.PageDown,
    ];

    static readonly (int, int)[] windows = [(1280, 720), (960, 720), (1680, 720), (640, 480)];

    /// <returns>A description of the input, for the report.</returns>
    public string Act() => chance.Next(20) switch
    {
        < 11 => Click(1),
        11 or 12 => Click(2),
        13 => Drag(),
        14 => Wheel(),
        15 or 16 or 17 => Press(keys[chance.Next(keys.Length)]),
        18 => Type(),
        _ => Resize(windows[chance.Next(windows.Length)]),
    };

    string Click(int times)
    {
        string what = PointAtSomething();
        for (int i = 0; i < times; i++)
        {
            Input.Post(InputEvent.Down(Key.MouseLeft));
            Input.Post(InputEvent.Up(Key.MouseLeft));
        }
        return $"{(times == 2 ? "double click" : "click")} {what}";
    }

    string Drag()
    {
        string what = PointAtSomething();
        run.Press(Key.MouseLeft);
        run.Send(InputEvent.MouseAt(new(chance.Next(Screen.Width), chance.Next(Screen.Height))));
        run.Release(Key.MouseLeft);
        return $"drag {what}";
    }

    string Wheel()
    {
        string what = PointAtSomething();
        run.Send(new InputEvent(InputKind.Wheel, Value: new(0, chance.Next(2) * 2 - 1)));
        return $"wheel {what}";
    }

    string Press(Key key)
    {
        run.Tap(key);
        return $"{key}";
    }

    string Type()
    {
        run.Send(InputEvent.Typed("é虎[ff"));
        return "type";
    }

    static string Resize((int Width, int Height) window)
    {
        Screen.Resize(window.Width, window.Height);
        return $"window {window}";
    }

    /// <summary>Points mostly at a control that can be clicked, and sometimes at a covered one or at nothing.</summary>
    string PointAtSomething()
    {
        var controls = Scene.All<Control>().Where(control => control.Owner.ActiveInScene).ToList();
        var free = controls.FindAll(control => WidgetInput.HitTest(control.Center) == control);
        if (free.Count > 0 && chance.Next(6) != 0) controls = free;
        if (controls.Count == 0 || chance.Next(12) == 0)
        {
            Input.Post(InputEvent.MouseAt(new(chance.Next(Screen.Width), chance.Next(Screen.Height))));
            return "anywhere";
        }
        var target = controls[chance.Next(controls.Count)];
        Input.Post(InputEvent.MouseAt(UICamera.ToPixels(target.Center)));
        return target.Owner.Path.Split('/', 3)[^1];
    }
}
