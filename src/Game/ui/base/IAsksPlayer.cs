namespace SlimeFarm;

/// <summary>A panel whose questions wait for each other.</summary>
public interface IAsksPlayer
{
    /// <summary>Nobody is left who could make use of an answer: those that wait are never asked.</summary>
    void AnswerAllNo();
}
