namespace SlimeFarm;

/// <summary>What a pack holds; a refused one holds nothing that is known.</summary>
public enum EPackKind { Unknown, DecorationPack, DecorationItem, BackgroundItem, BackgroundSet }
