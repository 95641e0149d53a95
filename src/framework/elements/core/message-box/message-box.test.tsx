/*
 * Checks where error messages appear while windows open and close on top of each other. The test
 * adds a title to an observable list to open a window, sends a message at each level, and then
 * closes the windows from the top, expecting the messages to move back one level each time.
 */
import { screen, within } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { expect, test } from "vitest";
import { showMessages } from "@/base-models/messages";
import { Modal } from "@/framework/elements/api/display/modal";
import { show } from "@/test/show";
import { MessageBox } from "./message-box";

const windows = observable.array<string>([]);

const Page = observer(() => (
  <>
    <MessageBox />
    {windows.map((title) => (
      <Modal key={title} title={title} onClose={() => windows.pop()}>
        {title}
      </Modal>
    ))}
  </>
));

test("errors appear in the window where they occur and, once it's closed, in the window behind it or on the page", async () => {
  show(<Page />);
  showMessages(null, ["The page's own"]);
  windows.push("First");
  // The window must be open before the next message comes, as a message belongs to the last window
  // that opened before it.
  await screen.findByRole("dialog", { name: "First" });
  showMessages(null, ["The first one's"]);
  windows.push("Second");
  await screen.findByRole("dialog", { name: "Second" });
  showMessages(null, ["The second one's"]);
  const alerts = (title: string) => within(screen.getByRole("dialog", { name: title })).getAllByRole("alert");
  expect((await screen.findByText("The second one's")).closest("[role=dialog]")).toHaveAccessibleName("Second");
  expect(alerts("First").map((alert) => alert.textContent)).toEqual(["The first one's"]);
  await userEvent.keyboard("{Escape}");
  // With "Second" gone, "First" is the last window older than both messages.
  expect(alerts("First").map((alert) => alert.textContent)).toEqual(["The first one's", "The second one's"]);
  await userEvent.keyboard("{Escape}");
  expect(screen.getAllByRole("alert")).toHaveLength(3);
});
