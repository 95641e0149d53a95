/*
 * Checks `InOrder` with components whose code arrives when the test says so. The lower part
 * arrives first, to show that it waits for the upper one and for what that one loads in turn.
 */
import { act, screen } from "@testing-library/react";
import { type ComponentType, useState } from "react";
import { expect, test } from "vitest";
import { press } from "@/test/open";
import { show } from "@/test/show";
import { lazyComponent } from "./component";
import { InOrder } from "./in-order";

/** Creates an element whose code is still loading. `arrive` ends that. */
function sent(Element: ComponentType) {
  // A promise runs its function at once, so `arrive` is already replaced when `sent` returns.
  let arrive = () => {};
  const code = new Promise<{ default: ComponentType }>((resolve) => {
    arrive = () => resolve({ default: Element });
  });
  // The asynchronous `act` lets React render the loaded element before the test goes on.
  return { Element: lazyComponent(() => code), arrive: () => act(async () => arrive()) };
}

test("a component appears once everything above it has loaded, and stays when something above loads more", async () => {
  const field = sent(() => <p>Field</p>);
  const more = sent(() => <p>More</p>);
  const form = sent(() => {
    const [isOpen, setOpen] = useState(false);
    return (
      <>
        <field.Element />
        {isOpen ? <more.Element /> : <button type="button" onClick={() => setOpen(true)} title="More" />}
      </>
    );
  });
  const hints = sent(() => <p>Hints</p>);
  show(
    <InOrder>
      <form.Element />
      <hints.Element />
    </InOrder>,
  );
  await hints.arrive();
  await form.arrive();
  // The form is there, but its field is still loading and counts as part of it.
  expect(screen.getByText("Hints")).not.toBeVisible();
  await field.arrive();
  expect(screen.getByText("Hints")).toBeVisible();
  // `more` never arrives, so the first part is loading again; the hints must stay, as the last
  // visible index doesn't go down.
  await press("More");
  expect(screen.getByText("Hints")).toBeVisible();
});
