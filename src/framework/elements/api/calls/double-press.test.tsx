/*
 * Replays pairs of taps on a page whose "Review" button gives way to "Pay", and checks whether the
 * listeners that importing `./double-press` adds to the window let the second click through. The
 * time and place of the taps are set by hand, counted from when the page was shown.
 */
import { fireEvent, screen } from "@testing-library/react";
import { useState } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { show } from "@/test/show";
import "./double-press";

const pay = vi.fn();

function Page({ goesOn }: { goesOn?: boolean }) {
  const [isReviewed, setReviewed] = useState(false);
  // The key makes React create a new element for "Pay". Without it, the same element would stay,
  // and a second press would count as meant for it.
  return isReviewed ? (
    <button type="button" onClick={pay} key="pay" data-goes-on={goesOn}>
      Pay
    </button>
  ) : (
    <button type="button" onClick={() => setReviewed(true)}>
      Review
    </button>
  );
}

/** What a phone says of one tap: it may count each as the first. */
async function tap(name: string, timeStamp: number, at = { clientX: 200, clientY: 700 }) {
  const button = await screen.findByRole("button", { name });
  button.getBoundingClientRect = () => ({ left: 180, right: 220, top: 680, bottom: 720 }) as DOMRect;
  const down = new PointerEvent("pointerdown", { bubbles: true, pointerType: "touch", ...at });
  Object.defineProperty(down, "timeStamp", { value: timeStamp });
  fireEvent(button, down);
  fireEvent.click(button, { detail: 1, ...at });
}

beforeEach(() => void fireEvent(document.body, new PointerEvent("pointerdown", { pointerType: "mouse" }))); // what was tapped before is past

// A tap at 222 is 2 px outside the first button but 22 px from the first tap, under the 24 allowed
// on something new. At 230 it's 30 px away and counts.
test.each([
  ["a second tap", 0, 450, 215, 0],
  ["a second tap once a slow phone has come that far", 3000, 300, 200, 0],
  ["a second tap that has slipped over its edge", 0, 450, 222, 0],
  ["a quick tap beside it", 0, 450, 230, 1],
  ["a tap after a look at the page", 0, 2000, 200, 1],
  ["a quick tap elsewhere", 0, 450, 60, 1],
  ["a quick tap on what only leads on", 0, 450, 200, 1, true],
  ["a tap on it as soon as a slow phone has come that far", 3000, 10, 200, 1, true],
  ["the second half of a double tap on it", 0, 250, 200, 0, true],
])("%s after a button has given way to another", async (_, waited, time, clientX, times, goesOn = false) => {
  pay.mockClear();
  show(<Page goesOn={goesOn || undefined} />);
  const shown = performance.now();
  await tap("Review", shown - waited);
  await tap("Pay", shown + time, { clientX, clientY: 700 });
  expect(pay).toHaveBeenCalledTimes(times);
});

test("buttons side by side are tapped one after the other, however quickly", async () => {
  const type = vi.fn();
  show(
    ["a", "b"].map((key) => (
      <button type="button" key={key} onClick={() => type(key)}>
        {key}
      </button>
    )),
  );
  await screen.findByRole("button", { name: "b" });
  // Taken after the wait, so both buttons count as older than the first tap. The reach beside it
  // is then 0 px, and 22 px is too far.
  const shown = performance.now();
  await tap("a", shown);
  await tap("b", shown + 150, { clientX: 222, clientY: 700 });
  expect(type.mock.calls).toEqual([["a"], ["b"]]);
});
