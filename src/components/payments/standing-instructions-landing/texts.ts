/*
 * Labels the two options and the choice between them.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("standing-instructions-landing", {
  labels: { silist: "View Standing Instruction", sicreate: "Set Standing Instruction", option: "Options" },
});
