/*
 * Shows one section of a contract with a menu whose form depends on the device. The chosen ID
 * lives in the caller's binding: it is looked up among the offered sections, and a choice in the
 * menu writes it back, which renders the other section. The only state kept here is whether the
 * small screen's panel is open.
 */
import { Button, NavLink } from "@mantine/core";
import { IconChevronDown } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { device } from "@/base-models/device";
import { useDashboard } from "@/framework/component";
import { FloatingPanel } from "@/framework/elements/api/display/floating-panel";
import { type BindingProps, fieldValue } from "@/framework/elements/api/fields/field-state";
import { BackButton } from "@/framework/elements/api/links/back-button";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { nls as generic } from "@/resources/nls/generic";
import styles from "./contract-view.module.css";

interface Section {
  id: string;
  label: string;
  /** Renders the section. Its data is loaded each time the section is opened. */
  content: () => ReactNode;
}

interface Props extends BindingProps<string> {
  /** The name of the menu, e.g. for screen readers. */
  label: string;
  /**
   * False allows entries such as a condition followed by && and a section. At least one section
   * must remain, as the first is the fallback.
   */
  sections: readonly (Section | false)[];
}

/**
 * Shows an issued contract, one section at a time. The menu of the sections is next to the content, above it or, on a small screen, in a
 * panel that slides up.
 */
export const ContractView = observer(({ label, sections, ...choice }: Props) => {
  const dashboard = useDashboard();
  const [open, setOpen] = useState(false);
  const offered = sections.filter((section) => !!section);
  // Falls back to the first section if the binding is empty or names one that isn't offered. The
  // binding itself stays unchanged then.
  const current = offered.find(({ id }) => id === fieldValue(choice)) ?? offered[0]!;
  const menu = (
    <nav aria-label={label}>
      {offered.map((section) => (
        <NavLink
          key={section.id}
          component="button"
          type="button"
          label={section.label}
          active={section === current}
          aria-current={section === current ? "page" : undefined}
          onClick={() => {
            choice.onChange(section.id);
            // Closes the panel on a small screen. In the large layout open is already false, so
            // this changes nothing.
            setOpen(false);
          }}
        />
      ))}
    </nav>
  );
  // The key makes React mount a section anew when the ID changes, so no state carries over. Cancel
  // passes true to switchModule if beforeBack returns something, such as the message set by
  // DocumentChanges.guard while changes are unsent.
  const content = (
    <div>
      <div key={current.id}>{current.content()}</div>
      <div className={styles.buttons}>
        {!device.small && (
          <Button variant="default" size="md" onClick={() => dashboard.switchModule(dashboard.beforeBack?.() ? true : undefined)}>
            {generic.common.cancel}
          </Button>
        )}
        <BackButton />
      </div>
    </div>
  );
  if (device.large)
    return (
      <div className={styles.view}>
        {menu}
        {content}
      </div>
    );
  if (device.medium)
    return (
      <NavBar label={label} options={offered} value={current.id} onChange={choice.onChange}>
        {content}
      </NavBar>
    );
  return (
    <>
      <Button
        variant="default"
        fullWidth
        mb="md"
        justify="space-between"
        rightSection={<IconChevronDown size={18} />}
        onClick={() => setOpen(true)}
      >
        {current.label}
      </Button>
      {open && (
        <FloatingPanel title={label} onClose={() => setOpen(false)}>
          {menu}
        </FloatingPanel>
      )}
      {content}
    </>
  );
});
