/*
 * Opens and closes a popup twice with the keyboard. The first press replaces the button by the one
 * that the loaded code renders, so the focus could get lost between them; the second finds the
 * popup's own button in place.
 */
import { Menu } from "@mantine/core";
import { screen, waitFor } from "@testing-library/react";
import userEvent from "@testing-library/user-event";
import { expect, test } from "vitest";
import { show } from "@/test/show";
import { lazyPopup, type PressedButton, useOpening } from "./lazy-popup";

const button: PressedButton = (onClick, ref) => (
  <button type="button" onClick={onClick} ref={ref}>
    More
  </button>
);

/**
 * The button gets no `onClick` here, as `Menu.Target` adds its own. Its `ref` lets `useOpening`
 * focus it before the menu opens.
 */
const Loaded = () => {
  const { opened, setOpened, ...opening } = useOpening();
  return (
    <Menu opened={opened} onChange={setOpened}>
      <Menu.Target>{button(undefined, opening.button)}</Menu.Target>
      <Menu.Dropdown>
        <Menu.Item>First</Menu.Item>
      </Menu.Dropdown>
    </Menu>
  );
};

test("the focus returns from a popup to its button, also the first time", async () => {
  const More = lazyPopup(async () => ({ default: Loaded }), button);
  show(<More />);
  for (const _ of ["first", "again"]) {
    screen.getByRole("button", { name: "More" }).focus();
    await userEvent.keyboard("{Enter}");
    await screen.findByRole("menuitem", { name: "First" });
    await userEvent.keyboard("{Escape}");
    await waitFor(() => expect(screen.queryByRole("menuitem")).toBeNull());
    // Looks the button up anew, as the one focused at first is no longer on the page.
    await waitFor(() => expect(screen.getByRole("button", { name: "More" })).toHaveFocus());
  }
});
