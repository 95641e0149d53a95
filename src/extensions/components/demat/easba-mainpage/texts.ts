/*
 * Holds the ASBA screen's texts. `question` ends with its own full stop, as another sentence
 * follows it.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("easba-mainpage", {
  heading: "ASBA",
  apply: "Apply for Shares",
  question: "This page will redirect you to the bank's portal for applications supported by blocked amount.",
});
