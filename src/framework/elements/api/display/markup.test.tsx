/*
 * Checks that escaped markup is still plain text after passing through `characterEncoding` and
 * then `Markup`, both alone and inside markup that is meant to be rendered.
 */
import { screen } from "@testing-library/react";
import { expect, test } from "vitest";
import { characterEncoding } from "@/base-models/character-encoding";
import { show } from "@/test/show";
import { Markup } from "./markup";

const expired = "&lt;dialog open&gt;&lt;a href=&quot;https://example.com/&quot;&gt;Session Expired&lt;/a&gt;&lt;/dialog&gt;";

test.each([
  ["alone", expired],
  ["in the bank's own markup", `<p>You were paid: <b>${expired}</b></p>`],
])("markup that another person has written is shown as text: %s", async (_, sent) => {
  const { messageBody } = characterEncoding({ messageBody: sent });
  const { container } = show(<Markup html={messageBody} />);
  expect(await screen.findByText(/<dialog open><a href="https:\/\/example.com\/">Session Expired/)).toBeVisible();
  // Finding the text isn't enough: no element may have been created from it either.
  expect(container.querySelector("dialog, a")).toBeNull();
});
