namespace SlimeFarm;

/// <summary>Every colour, letter and size of the interface. Jelly is pressed, milk was opened, ink glass only tells.</summary>
public static class Theme
{
    public static readonly Color Ink = Color.Hex("#33233D");
    public static readonly Color SoftInk = Color.Hex("#66546F");
    public static readonly Color Outline = Color.Hex("#4A3658");
    public static readonly Color Line = Color.Hex("#D2C5DB");
    public static readonly Color White = Color.White;

    public static readonly Color CapEdge = Color.Hex("#7F6798");
    public static readonly Color Idle = Color.Hex("#E2D8E8");
    public static readonly Color Track = Color.Hex("#DCD1E4");
    public static readonly Color TrackEdge = Color.Hex("#8E7F9B");
    public static readonly Color Empty = Color.Hex("#E6DEEB");

    public static readonly Color Leaf = Color.Hex("#86DF6B");
    public static readonly Color LeafOutline = Color.Hex("#205D46");
    public static readonly Color LeafText = Color.Hex("#0F3A29");

    public static readonly Color FlatText = Color.Hex("#5C4F67");
    public static readonly Color FlatIcon = Color.Hex("#8E7F9B");
    public static readonly Color FlatCard = Color.Hex("#EDE6F1");
    public static readonly Color PressedCard = Color.Hex("#F8F4FA");

    public static readonly Color LockedWell = Color.Hex("#DCD2E3");
    public static readonly Color Pill = CapEdge.Fade(0.14f);
    public static readonly Color Selection = Color.Hex("#C9EFB4");

    public static readonly Color InkGlass = Color.Hex("#2C1C37");
    public static readonly Color InkGlassText = Color.Hex("#DCCFE6");
    public static readonly Color Dim = Color.Hex("#2A1838", 0.42f);
    public static readonly Color Shadow = Color.Hex("#1E1028");

    public static readonly Color Price = Color.Hex("#946239");
    public static readonly Color Alert = Color.Hex("#C93408");
    public static readonly Color Success = Color.Hex("#1F7A36");
    public static readonly Color Needs = Color.Hex("#9A3412");

    public static readonly Gradient Milk = new("#FFFEFF", "#F6F1F9", "#EEE6F2");
    public static readonly Gradient Cap = new("#EFE6F8", "#D3C3E6", "#BCA8D6");
    public static readonly Gradient Card = new("#FFFFFF", "#FFFFFF", "#FBF8FC");
    public static readonly Gradient SelectedCard = new("#FFFFFF", "#F9FDF5", "#F3FCEB");
    public static readonly Gradient BarFill = new("#C9F58F", "#7BDC63", "#4DBA62");
    public static readonly Gradient Well = new("#DDF3FB", "#E1F5EC", "#E4F6DA");

    static readonly Color[] Rarities =
        Array.ConvertAll(["#B9AFC4", "#7CCB7A", "#6FB2F0", "#B58AE6", "#F79A5E", "#EFC64E"], static hex => Color.Hex(hex));

    /// <summary>15 pixels in a window of 1280 by 720.</summary>
    public const float SmallestLetters = 22.5f;

    public static readonly TextStyle StartButton = new(44, FontWeight.ExtraBold);
    public static readonly TextStyle PanelTitle = new(38, FontWeight.ExtraBold);
    public static readonly TextStyle Name = new(28, FontWeight.ExtraBold);
    public static readonly TextStyle Button = new(25, FontWeight.ExtraBold);
    public static readonly TextStyle Body = new(SmallestLetters, FontWeight.Bold, 30);
    public static readonly TextStyle Dialog = new(28, FontWeight.Bold, 40);
    public static readonly TextStyle Notice = new(25, FontWeight.Bold, 35);
    public static readonly TextStyle Caption = new(SmallestLetters, FontWeight.Bold, 28);

    /// <summary>The name in a cell of a grid, where it may take two lines.</summary>
    public static readonly TextStyle CellName = Caption with { Line = 25 };

    /// <summary>The same where there is room for one line only.</summary>
    public static readonly TextStyle SmallCellName = CellName with { Size = 20 };

    /// <summary>Pictures whose key begins so have one colour and take that of their surroundings.</summary>
    public const string Glyph = "UI/glyph-";

    public const float PanelCorner = 34;
    public const float CardCorner = 22;
    public const float WellCorner = 16;
    public const float TipCorner = 16;
    public const float PanelPadding = 40;
    public const float CardPadding = 12;
    public const float CardGap = 12;
    public const float ButtonGap = 16;
    public const float ScreenMargin = 28;

    /// <summary>Of a cell in a grid, whose name needs nearly all of its width.</summary>
    public static readonly Edges CellPadding = new(10, CardPadding);

    /// <summary>For frames and labels; the badge beside them says the same by its shape.</summary>
    public static Color Of(ERarity rarity) => Rarities[(int)rarity];
}
