/*
 * Checks that an upload whose answer names no file is rejected.
 */
import { expect, test } from "vitest";
import { messages } from "@/base-models/messages";
import { signIn, tell } from "@/test/bank";
import { upload } from "./contents";

// Spread, the rows give an empty list and a list whose record has no `contentId`.
test.each([[], [{}]])("an upload counts only if the bank returns the ID of the file", async (...told) => {
  tell("POST contents", () => ({ contentDTOList: told }));
  signIn("retail");
  await expect(upload(new File(["GIF89a"], "car.gif", { type: "image/gif" }))).rejects.toThrow(
    "We can't tell whether your request went through",
  );
  expect(messages).toHaveLength(1);
});
