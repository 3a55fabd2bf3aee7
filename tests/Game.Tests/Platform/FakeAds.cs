namespace SlimeFarm.Game.Tests;

/// <summary>An ad service that notes what it is asked. Its ads wait for the test to say what becomes of them.</summary>
sealed class FakeAds : IAds
{
    public List<string> Calls { get; } = [];

    public List<Ad> Made { get; } = [];

    /// <summary>Answers a load in place of a fresh ad.</summary>
    public Func<Task<IFullScreenAd?>>? Loads { get; set; }

    public int FailingStarts { get; set; }

    public bool IsAvailable => true;

    public bool IsConsentFormAvailable { get; set; }

    public bool IsConsentRequired => true;

    public Task UpdateConsentAsync() => Task.CompletedTask;

    public Task LoadConsentFormAsync() => Task.CompletedTask;

    public Task ShowConsentFormAsync()
    {
        Calls.Add("form");
        return Task.FromException(new IOException("The form broke."));
    }

    public void SetMediationConsent(string key, bool consents) => Calls.Add($"{key} {consents}");

    public void StartMediatedNetwork() => Calls.Add("network");

    public void SetRequestConfiguration(IReadOnlyList<string> testDeviceIds) => Calls.Add("configure");

    public Task<IReadOnlyList<string>?> InitializeAsync()
    {
        Calls.Add("start");
        return FailingStarts-- > 0 ? throw new InvalidOperationException() : Task.FromResult<IReadOnlyList<string>?>([]);
    }

    public Task<IFullScreenAd?> LoadAsync(EAdFormat format, string unitId)
    {
        Calls.Add($"load {format} {unitId}");
        return Loads?.Invoke() ?? Task.FromResult<IFullScreenAd?>(Make());
    }

    public IBannerAd CreateBanner(string unitId, EAdPosition position, float widthInPixels) => Make();

    Ad Make()
    {
        Made.Add(new Ad());
        return Made[^1];
    }

    public sealed class Ad : IFullScreenAd, IBannerAd
    {
        public event Action? Opened, Rewarded, Closed;

        public event Action<int>? Failed;

        public bool WasShown { get; private set; }

        public bool IsDestroyed { get; private set; }

        public bool BreaksAtItsEnd { get; set; }

        public bool CanShow => !WasShown && !IsDestroyed;

        public Task Loaded => Task.CompletedTask;

        public float HeightInPixels => 100;

        public void Show() => WasShown = true;

        public void Hide() { }

        public void Destroy() => IsDestroyed = BreaksAtItsEnd ? throw new InvalidOperationException() : true;

        /// <summary>Raises events from another thread: "open", "reward", "close", or the number of an error.</summary>
        public void Play(string events)
        {
            var thread = new Thread(() => Array.ForEach(events.Split(' '), Raise));
            thread.Start();
            thread.Join();
        }

        void Raise(string name)
        {
            if (int.TryParse(name, out var code))
                Failed?.Invoke(code);
            else
                (name == "open" ? Opened : name == "reward" ? Rewarded : Closed)?.Invoke();
        }
    }
}
