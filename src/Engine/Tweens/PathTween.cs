/*
 * Samples the curve once, in the constructor, into short straight pieces with the length run up to
 * each sample. Apply turns its part into a distance, looks up the piece there, sets the local
 * position and then reports the points passed.
 */
namespace SlimeFarm.Engine;

/// <summary>Flies along a Catmull-Rom curve through points, at an even speed.</summary>
sealed class PathTween : Tween
{
    const int Subdivisions = 10;

    readonly Transform _transform;
    readonly Action<int>? _reached;
    readonly Vector2[] _line;
    readonly float[] _distances;
    /// <summary>
    /// Only grows, so a point is reported once even when the movement runs back or repeats.
    /// </summary>
    int _next;

    public PathTween(Transform transform, IReadOnlyList<Vector2> points, float seconds, Action<int>? reached) : base(transform, seconds)
    {
        _transform = transform;
        _reached = reached;
        // Three points give 21 samples; point 1 is sample 10.
        _line = new Vector2[(points.Count - 1) * Subdivisions + 1];
        _distances = new float[_line.Length];
        for (var i = 0; i < _line.Length; i++)
        {
            _line[i] = PointAt(points, i / Subdivisions, i % Subdivisions / (float)Subdivisions);
            _distances[i] = i == 0 ? 0 : _distances[i - 1] + Vector2.Distance(_line[i - 1], _line[i]);
        }
    }

    protected override void Apply(float part)
    {
        var distance = Math.Clamp(part, 0, 1) * _distances[^1];
        var at = Array.BinarySearch(_distances, distance);
        // A miss yields the complement of the first sample farther on; its neighbours differ in
        // distance, so Between never divides by zero.
        _transform.LocalPosition = at >= 0 ? _line[at] : Between(~at, distance);
        while (_next * Subdivisions < _line.Length && _distances[_next * Subdivisions] <= distance)
        {
            // Counted before the call, so an action that throws is not called again for this
            // point.
            _next++;
            _reached?.Invoke(_next - 1);
        }
    }

    Vector2 Between(int end, float distance) =>
        Vector2.Lerp(_line[end - 1], _line[end], (distance - _distances[end - 1]) / (_distances[end] - _distances[end - 1]));

    static Vector2 PointAt(IReadOnlyList<Vector2> points, int start, float t)
    {
        var last = points.Count - 1;
        // End points stand in for missing neighbours.
        var (a, b) = (points[Math.Max(0, start - 1)], points[start]);
        var (c, d) = (points[Math.Min(last, start + 1)], points[Math.Min(last, start + 2)]);
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - 3 * c + d - a) * (t * t * t));
    }
}
