import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { User } from "@/records/users";
import { userDecision } from "../user-decision";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

const unlockUser = (userId: string): Promise<Answer> => baseService.add({ url: "users/{userId}/unlock" }, { userId });

/** Why an administrator has locked somebody out is between the two of them. */
const statusRows = ({ lockReason, lockType = "AUTOMATIC" }: User, status: string) => [
  { label: texts.lockStatus, value: status },
  { label: texts.reason, value: lockType === "AUTOMATIC" && lockReason },
];

/** Lets a user in again who was locked out, for the reason that stands there if the bank did it by itself. */
export default userDecision({
  transactionName: texts.lockStatus,
  heading: texts.reviewUserStatus,
  banner: nls.info.lockStatusReviewHeaderMsg,
  userIdOf: ({ userId }: { userId: string }) => userId,
  rows: (user) => statusRows(user, texts.unlock),
  before: (user) => statusRows(user, texts.lock),
  send: unlockUser,
});
