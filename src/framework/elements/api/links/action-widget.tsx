import { ActionIcon } from "@mantine/core";
import { IconArrowsMaximize, IconArrowsMinimize, IconDots, IconEdit, IconSearch } from "@tabler/icons-react";
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import { nls } from "@/resources/nls/action-widget";
import { PageSection } from "../display/page-section";

const controls = {
  search: { label: nls.title2, title: nls.title2Text, Icon: IconSearch },
  more: { label: nls.title3, title: nls.title3Text, Icon: IconDots },
  edit: { label: nls.title6, title: nls.title6Text, Icon: IconEdit },
};

interface Props {
  header: string;
  captionText?: string;
  /** The component with the widget's full view, by name. In that view the same control leads back. */
  expandComponent?: string;
  /** The widget's view model, for its full view. */
  flow?: object;
  /** The functions of the widget's controls, by the control's name. */
  controls?: { [Control in keyof typeof controls]?: () => void };
  children: ReactNode;
}

/** The frame of a dashboard's widget. */
export const ActionWidget = observer(({ header, captionText, expandComponent, flow, controls: handlers = {}, children }: Props) => {
  const dashboard = useDashboard();
  const expansion = dashboard.isDashboard
    ? {
        label: nls.title4,
        title: nls.title4Text,
        Icon: IconArrowsMaximize,
        onClick: () => dashboard.loadNamed(expandComponent!, {}, flow),
      }
    : { label: nls.title5, title: nls.title5Text, Icon: IconArrowsMinimize, onClick: dashboard.hideDetails };
  const actions = [
    ...(Object.keys(controls) as (keyof typeof controls)[])
      .filter((name) => handlers[name])
      .map((name) => ({ ...controls[name], onClick: handlers[name]! })),
    ...(expandComponent ? [expansion] : []),
  ];
  return (
    <PageSection
      heading={header}
      caption={captionText}
      aside={actions.map(({ label, title, Icon, onClick }) => (
        <ActionIcon key={label} variant="subtle" color="gray" aria-label={label} title={title} onClick={onClick}>
          <Icon size={18} />
        </ActionIcon>
      ))}
    >
      {children}
    </PageSection>
  );
});
