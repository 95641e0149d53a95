import { Button, MantineThemeProvider, Popover } from "@mantine/core";
import { IconFilter } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useMemo, useState } from "react";
import { device } from "@/base-models/device";
import { nls as generic } from "@/resources/nls/generic";
import { Modal } from "../display/modal";
import { FormPage } from "./form-page";

interface Props {
  label: string;
  title: string;
  /** The heading of the dialog on a small screen, if it isn't the label. */
  heading?: string;
  /** The text of the button that submits the form. */
  submit?: string;
  /** Runs after the form has closed. So does `onReset`, which adds a "Reset" button. */
  onSubmit: () => unknown;
  onReset?: () => unknown;
  children: ReactNode;
}

/** A button that opens a small form next to it, such as a list's filter. On a small screen, the form opens as a dialog. */
export const FormPopover = observer(
  ({ label, title, heading = label, submit = generic.common.apply, onSubmit, onReset, children }: Props) => {
    const [open, setOpen] = useState(false);
    const closing = (act: () => unknown) => async () => {
      setOpen(false);
      await act();
    };
    // Renders the lists and calendars of the fields within the popover. Otherwise a press on them would count as one outside, which closes
    // it.
    const [target, setTarget] = useState<HTMLElement | null>(null);
    const theme = useMemo(
      () => ({ components: { Popover: { defaultProps: { portalProps: { target: target ?? undefined } } } } }),
      [target],
    );
    const button = (
      <Button variant="subtle" ta="start" title={title} leftSection={<IconFilter size={18} aria-hidden />} onClick={() => setOpen(!open)}>
        {label}
      </Button>
    );
    const form = (
      <FormPage
        losesNothing
        submit={submit}
        onSubmit={closing(onSubmit)}
        onCancel={null}
        more={
          onReset && (
            <Button variant="default" size="md" onClick={closing(onReset)}>
              {generic.common.reset}
            </Button>
          )
        }
      >
        {children}
      </FormPage>
    );
    if (device.small)
      return (
        <>
          {button}
          {open && (
            <Modal title={heading} onClose={() => setOpen(false)}>
              {form}
            </Modal>
          )}
        </>
      );
    return (
      // `hideDetached` is false, as a long form must stay open when the user scrolls until its button is out of sight.
      <Popover opened={open} onChange={setOpen} trapFocus position="bottom-end" hideDetached={false}>
        <Popover.Target>{button}</Popover.Target>
        <Popover.Dropdown maw="calc(100vw - 2rem)">
          <MantineThemeProvider theme={theme}>{form}</MantineThemeProvider>
          <div ref={setTarget} />
        </Popover.Dropdown>
      </Popover>
    );
  },
);
