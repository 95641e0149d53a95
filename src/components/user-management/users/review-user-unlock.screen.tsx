import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import type { User } from "@/records/users";
import { userDecision } from "../user-decision";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

const unlockUser = (userId: string): Promise<Answer> => baseService.add({ url: "users/{userId}/unlock" }, { userId });

/** The reason is shown only if the bank has locked the user automatically. A reason that an administrator gave isn't for others. */
const statusRows = ({ lockReason, lockType = "AUTOMATIC" }: User, status: string) => [
  { label: texts.lockStatus, value: status },
  { label: texts.reason, value: lockType === "AUTOMATIC" && lockReason },
];

/** The review for unlocking a user. If the bank has locked the user automatically, it shows the reason. */
export default userDecision({
  transactionName: texts.lockStatus,
  heading: texts.reviewUserStatus,
  banner: nls.info.lockStatusReviewHeaderMsg,
  userIdOf: ({ userId }: { userId: string }) => userId,
  rows: (user) => statusRows(user, texts.unlock),
  before: (user) => statusRows(user, texts.lock),
  send: unlockUser,
});
