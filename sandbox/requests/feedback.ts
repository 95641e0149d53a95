/*
 * Offers one feedback form and stores the answers that pass its checks, together with the user's
 * name and the time.
 */
import { now } from "../server/clock";
import { refuse } from "../server/refusal";
import { get, own, post } from "../server/resource";
import { stored } from "../server/state";

/** Feedback from users, the newest last. */
const feedback = stored((): object[] => []);

/** The feedback form for customers. There is none for staff. */
const template = { templateId: "GENERAL", transactionId: "GENERIC" };

/**
 * Letters, combining marks, joiners, digits and white space are allowed, up to 200 code points.
 * Punctuation is refused, even a full stop. The pattern also matches nothing at all, so a comment
 * can be left out.
 */
const comment = /^[\p{L}\p{M}\p{Join_C}\p{N}\s]{0,200}$/u;

export default own([
  get("feedback/template", ({ user, query }) => ({
    feedbackTemplates: user.segment !== "ADMIN" && query.get("transactionId") === template.transactionId ? [template] : [],
  })),
  post("feedback", { templateId: "text", rating: "number", "comment?": "text", "referenceNumber?": "text" }, ({ user, body }) => {
    if (body.templateId !== template.templateId) refuse("PERN_FBK_0001", "There is no such feedback form.");
    // The list admits whole numbers only, so 4.5 is refused as well as 0 and 6.
    if (![1, 2, 3, 4, 5].includes(Number(body.rating))) refuse("PERN_FBK_0002", "A rating must be a number from 1 to 5.");
    if (!comment.test(body.comment ?? "")) refuse("PERN_FBK_0003", "Invalid Comment.");
    feedback.push({ ...body, userName: user.userName, date: now().toISOString() });
  }),
]);
