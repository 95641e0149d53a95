import { act, fireEvent, screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { show } from "@/test/show";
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
  await waitFor(() => expect(screen.getByLabelText("First")).toHaveFocus());
  await user.tab();
  expect(screen.getByRole("button", { name: "Last" })).toHaveFocus();
  await user.tab();
  expect(screen.getByRole("button", { name: "Close Dialog" })).toHaveFocus();
  await user.keyboard("{Escape}");
  expect(screen.queryByRole("dialog")).toBeNull();
  expect(opener).toHaveFocus();
  expect(closed).toHaveBeenCalledOnce();
});

test("who types as soon as the window is there isn't taken back to its first field", async () => {
  show(<Screen closed={() => {}} />);
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  fireEvent.click(screen.getByRole("button", { name: "Open" }));
  const next = screen.getByRole("button", { name: "Last" });
  act(() => next.focus());
  act(() => vi.runAllTimers());
  vi.useRealTimers();
  expect(next).toHaveFocus();
});
