import { baseService } from "@/framework/base-models/service-base";
import type { ListedUser } from "@/framework/elements/api/people/users";

export async function fetchUser(userId: string): Promise<ListedUser> {
  const answer: { userDTO: ListedUser } = await baseService.fetch({ url: "users/{userId}" }, { userId });
  return answer.userDTO;
}
