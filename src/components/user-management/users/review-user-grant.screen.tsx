/*
 * Sets up the decision that gives a user access to internet banking again. userDecision takes the
 * user's ID from the parameters, displays the new state in a single row, and sends the request
 * through grantUser.
 */
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { userDecision } from "../user-decision";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

const grantUser = (userId: string): Promise<Answer> => baseService.add({ url: "users/{userId}/grant" }, { userId });

/** Lets a user's banking on the internet begin again. */
export default userDecision({
  transactionName: texts.userChannelAccess,
  banner: nls.info.channelAccessReviewHeaderMsg,
  userIdOf: ({ userId }: { userId: string }) => userId,
  rows: () => [{ label: texts.userChannelAccess, value: texts.granted }],
  send: grantUser,
});
