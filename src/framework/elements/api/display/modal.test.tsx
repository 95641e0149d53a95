/*
 * Checks where the keyboard focus goes when a window opens, while it is open and once it has
 * closed. `Screen` and `Payments` are small hosts that render the window only while their own
 * `open` state is true, so closing it means unmounting it. Each test presses the host's button,
 * moves the focus or lets it settle, and then reads which element has it.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { show } from "@/test/show";
import { CallButton } from "../calls/call-button";
import { Modal } from "./modal";

function Screen({ closed }: { closed: () => void }) {
  const [open, setOpen] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setOpen(true)}>
        Open
      </button>
      {open && (
        <Modal
          title="Limits"
          onClose={() => {
            closed();
            setOpen(false);
          }}
        >
          <input aria-label="First" data-autofocus />
          <button type="button">Last</button>
        </Modal>
      )}
    </>
  );
}

test("the focus stays in the window and returns to what opened it", async () => {
  const user = userEvent.setup();
  const closed = vi.fn();
  show(<Screen closed={closed} />);
  const opener = screen.getByRole("button", { name: "Open" });
  await user.click(opener);
  expect(screen.getByRole("dialog", { name: "Limits" })).toBeVisible();
  // The library may set the focus a moment after the window has opened, so this waits instead of
  // checking at once.
  await waitFor(() => expect(screen.getByLabelText("First")).toHaveFocus());
  await user.tab();
  expect(screen.getByRole("button", { name: "Last" })).toHaveFocus();
  await user.tab();
  // "Last" is the last element of the window, so Tab wraps round to the closing button in the
  // header rather than reaching the page behind.
  expect(screen.getByRole("button", { name: "Close Dialog" })).toHaveFocus();
  await user.keyboard("{Escape}");
  expect(screen.queryByRole("dialog")).toBeNull();
  expect(opener).toHaveFocus();
  expect(closed).toHaveBeenCalledOnce();
});

function Payments() {
  const [open, setOpen] = useState(false);
  const read = async () => {
    (document.activeElement as HTMLElement).blur(); // as a browser does when a button is disabled
    // Puts the opening off until after the blur, so no button has the focus when the window
    // mounts. The element to return to can't be read from `document.activeElement` at that moment.
    await Promise.resolve();
    setOpen(true);
  };
  return (
    <>
      <CallButton onClick={read}>Reject</CallButton>
      {open && (
        <Modal title="Payments" onClose={() => setOpen(false)}>
          <div style={{ display: "none" }}>
            <button type="button">Sort</button>
          </div>
          <button type="button">Confirm</button>
        </Modal>
      )}
    </>
  );
}

test("the focus skips hidden buttons, and returns to a button that was busy until the window opened", async () => {
  const user = userEvent.setup();
  show(<Payments />);
  await user.click(screen.getByRole("button", { name: "Reject" }));
  // "Sort" comes first in the content, but its parent isn't displayed, so the focus has to go to
  // "Confirm".
  await waitFor(() => expect(screen.getByRole("button", { name: "Confirm" })).toHaveFocus());
  await user.keyboard("{Escape}");
  expect(screen.getByRole("button", { name: "Reject" })).toHaveFocus();
});

test("a user who moves to another field as soon as the window opens isn't taken back to the first one", async () => {
  show(<Screen closed={() => {}} />);
  // Holds back the library's delayed focus until `runAllTimers`. The click is made with
  // `fireEvent`, which is synchronous, as the pauses of `userEvent` would wait for the same faked
  // timer.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  fireEvent.click(screen.getByRole("button", { name: "Open" }));
  const next = screen.getByRole("button", { name: "Last" });
  act(() => next.focus());
  // The delayed focus runs here, when "Last" already has the focus. It must follow the mark that
  // `stayWithUser` has moved there from "First".
  act(() => vi.runAllTimers());
  vi.useRealTimers();
  expect(next).toHaveFocus();
});
