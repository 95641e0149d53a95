/*
 * Fetches a single user, with the given ID filled into the URL.
 */
import { fetchRecord } from "@/framework/base-models/service-base";
import type { ListedUser } from "@/framework/elements/api/people/users";

export const fetchUser = (userId: string): Promise<ListedUser> => fetchRecord("userDTO", { url: "users/{userId}" }, { userId });
