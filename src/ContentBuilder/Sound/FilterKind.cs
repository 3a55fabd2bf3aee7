namespace SlimeFarm.ContentBuilder;

enum FilterKind
{
    None,
    LowPass,
    HighPass,
    BandPass,
}
