import { Button, MantineThemeProvider, Popover } from "@mantine/core";
import { IconFilter } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useMemo, useState } from "react";
import { device } from "@/base-models/device";
import { nls } from "@/resources/nls/generic";
import { Modal } from "../display/modal";
import { FormPage } from "./form-page";

interface Props {
  label: string;
  title: string;
  /** The window's heading on a phone, if it isn't the label. */
  heading?: string;
  /** What its button says. */
  submit?: string;
  /** Runs once the form has closed, and so does `onReset`, which has a button of its own. */
  onSubmit: () => unknown;
  onReset?: () => unknown;
  children: ReactNode;
}

/** A small form that says what to show, such as a list's filter, beside the button that opens it. On a phone it has the screen to itself. */
export const FormPopover = observer(({ label, title, heading = label, submit = nls.common.apply, onSubmit, onReset, children }: Props) => {
  const [open, setOpen] = useState(false);
  const closing = (act: () => unknown) => async () => {
    setOpen(false);
    await act();
  };
  // Lists and calendars of the fields open within the form: a press on them isn't one beside it, which would close it.
  const [target, setTarget] = useState<HTMLElement | null>(null);
  const theme = useMemo(() => ({ components: { Popover: { defaultProps: { portalProps: { target: target ?? undefined } } } } }), [target]);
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
            {nls.common.reset}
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
    // Whoever scrolls to the end of a long form loses sight of the button.
    <Popover opened={open} onChange={setOpen} trapFocus position="bottom-end" hideDetached={false}>
      <Popover.Target>{button}</Popover.Target>
      <Popover.Dropdown maw="calc(100vw - 2rem)">
        <MantineThemeProvider theme={theme}>{form}</MantineThemeProvider>
        <div ref={setTarget} />
      </Popover.Dropdown>
    </Popover>
  );
});
