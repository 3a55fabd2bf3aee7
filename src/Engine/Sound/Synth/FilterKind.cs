namespace SlimeFarm.Engine;

/// <summary>Which part of a layer passes: below, above or around a frequency.</summary>
enum FilterKind
{
    None,
    LowPass,
    HighPass,
    BandPass,
}
