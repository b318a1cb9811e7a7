using Apis.Course;

namespace Networks;

public sealed class CourseUnlockRepository(INetWork owner) : ApiRepository<CourseUnlockRequest, CourseUnlockResponse>(owner)
{
    public Task<CourseUnlockResponse?> ApiCourseUnlock() => Send(new());
}
