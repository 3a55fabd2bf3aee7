namespace SlimeFarm;

/// <summary>Finds a window a place where it hides no other. Places are middles, counted from the middle of the screen with y up.</summary>
public static class WindowPlacement
{
    const int MostSteps = 20, Columns = 8, Rows = 6;
    const float Near = 150, Closest = 10;

    static readonly Vector2 Step = new(50, -50);

    public static Vector2 Find(Vector2 place, Vector2 size, Vector2 screen, IReadOnlyList<Vector2> others)
    {
        var room = Vector2.Max(screen - size, Vector2.Zero);
        var steps = 0;
        for (; steps < MostSteps && others.Any(other => Vector2.Distance(other, place) < 1); steps++)
            place += Step;
        return steps == MostSteps ? FindLeastCrowded(room, others) : Vector2.Clamp(place, -room / 2, room / 2);
    }

    static Vector2 FindLeastCrowded(Vector2 room, IReadOnlyList<Vector2> others) => Enumerable.Range(0, Columns * Rows)
        .Select(i => room * new Vector2((i / Rows + 0.5f) / Columns, (i % Rows + 0.5f) / Rows) - room / 2)
        .MinBy(point => others.Select(other => Vector2.Distance(other, point))
            .Sum(static far => far < Near ? 1 / Math.Max(far, Closest) : 0));
}
