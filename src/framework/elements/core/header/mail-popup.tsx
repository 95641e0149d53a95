/*
 * Shows the small mailbox in a popover. It draws the same button that stood there before this code
 * was loaded, and gives the mailbox a `close` function with which it can shut the popover.
 */
import { Popover, Skeleton } from "@mantine/core";
import { Component } from "@/framework/component";
import { useOpening } from "@/framework/lazy-popup";
import { nls } from "@/resources/nls/header";
import { mailButton } from "./mail-button";

export default function MailPopup() {
  // A popover whose `opened` is set from outside doesn't react to presses on its target, so the
  // button has to toggle the state itself.
  const { opened, setOpened, ...opening } = useOpening();
  return (
    <Popover opened={opened} onChange={setOpened} position="bottom-end" width="min(24rem, 100vw - 1rem)" shadow="md" trapFocus returnFocus>
      <Popover.Target>{mailButton(() => setOpened(!opened), opening.button)}</Popover.Target>
      <Popover.Dropdown aria-label={nls.topProfile.labels.mailbox}>
        <Component
          name="mini-mailbox"
          family="mailbox"
          rootModel={{ close: () => setOpened(false) }}
          placeholder={<Skeleton h="12rem" />}
        />
      </Popover.Dropdown>
    </Popover>
  );
}
