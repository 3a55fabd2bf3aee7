using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Keeps the companies by the ids of their leaders. A slime belongs to one at most.</summary>
public sealed class Data_ContentSlimeCompanyController : Data_ContentControllerBase<Data_ContentSlimeCompany>
{
    /// <summary>Companies that this farm has ever seen.</summary>
    public int NextCompanyId { get; set; }

    public bool TryCreateNewCompany(int ownerInstanceId, [NotNullWhen(true)] out Data_ContentSlimeCompany? newCompany)
    {
        newCompany = FindCompanyOf(ownerInstanceId) == null ? GetOrAddInstanceData(ownerInstanceId) : null;
        return newCompany != null;
    }

    public bool JoinToCompany(int companyOwner, int memberId) =>
        FindCompanyOf(memberId) == null && GetOrAddInstanceData(companyOwner)?.MemberIds.Add(memberId) == true;

    public bool IsInCompany(int slimeId) => FindCompanyOf(slimeId) != null;

    public bool LeaveFromCompany(int memberId) => FindCompanyOf(memberId)?.MemberIds.Remove(memberId) == true;

    public void CleanupCompany(int instanceId) => Remove(instanceId);

    /// <summary>No company survives a load: its leader begins anew.</summary>
    public override void AfterLoadToFile() => DataInstanceDic.Clear();

    protected override void OnNewInstanceGenerated(int instanceId, Data_ContentSlimeCompany newInstance)
    {
        newInstance.CompanyId = ++NextCompanyId;
        newInstance.LeaderId = instanceId;
        newInstance.MemberIds.Add(instanceId);
    }

    Data_ContentSlimeCompany? FindCompanyOf(int slimeId)
    {
        foreach (var company in DataInstanceDic.Values)
        {
            if (company.MemberIds.Contains(slimeId))
                return company;
        }
        return null;
    }
}
