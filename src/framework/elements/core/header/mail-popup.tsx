import { Popover, Skeleton } from "@mantine/core";
import { useState } from "react";
import { Component } from "@/framework/component";
import { nls } from "@/resources/nls/header";
import { button } from "./mail-button";

export default function MailPopup() {
  const [open, setOpen] = useState(true);
  return (
    <Popover opened={open} onChange={setOpen} position="bottom-end" width="min(24rem, 100vw - 1rem)" shadow="md" trapFocus returnFocus>
      <Popover.Target>{button(() => setOpen(!open))}</Popover.Target>
      <Popover.Dropdown aria-label={nls.topProfile.labels.mailbox}>
        <Component name="mini-mailbox" family="mailbox" rootModel={{ close: () => setOpen(false) }} placeholder={<Skeleton h="12rem" />} />
      </Popover.Dropdown>
    </Popover>
  );
}
