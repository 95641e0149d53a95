/*
 * Holds the English texts of the application's first page.
 */
import { bundle } from "@/resources/bundle";

/**
 * `{papers}` is filled with `identity`, `income` or both, joined. They are lower-case because they
 * stand inside the sentences of `papers` and `papersLater`.
 */
export const nls = bundle("orientation", {
  ahead: "What to expect",
  papers: "Have a photo or scan of these documents ready: {papers}.",
  papersLater: "After you apply, the bank will ask for a photo or scan of these documents: {papers}.",
  identity: "proof of identity",
  income: "proof of income",
  known: "We've filled in what we already know. Please check it and add anything missing.",
  registers: "Before you submit, you'll register with your email and a password, so you can track your application.",
  saved: "Each step is saved when you continue. To finish later, choose “Save for Later”.",
  start: "Start your Application",
});
