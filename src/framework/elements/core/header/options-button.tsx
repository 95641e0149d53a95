import { ActionIcon, Button } from "@mantine/core";
import { IconUserCircle } from "@tabler/icons-react";
import { type ComponentType, useState } from "react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { useEntities } from "@/framework/elements/core/entity-switch/use-entities";
import type { PressedButton } from "@/framework/lazy-popup";
import { signOut } from "@/framework/session/sign-out";
import { nls } from "@/resources/nls/header";

export const optionsButton: PressedButton = (onClick, ref) => (
  <ActionIcon
    ref={ref}
    variant="subtle"
    color="gray"
    size="lg"
    aria-label={nls.openProfileLauncher}
    aria-haspopup="menu"
    title={nls.openProfileLauncherTitle}
    onClick={onClick}
  >
    <IconUserCircle />
  </ActionIcon>
);

export interface OptionsProps {
  dashboard: DashboardModel;
  /** The business units in which the user may work. */
  entities: { value: string; label: string }[];
}

/** Opens the options menu, which is loaded at the first press. If that fails, e.g. without a connection, the user can still log out. */
export function OptionsButton({ dashboard }: { dashboard: DashboardModel }) {
  const entities = useEntities(dashboard);
  const [Menu, setMenu] = useState<ComponentType<OptionsProps>>();
  const [isLost, setLost] = useState(false);
  const open = () =>
    import("./options-menu").then(
      ({ default: loaded }) => setMenu(() => loaded),
      () => setLost(true),
    );
  if (Menu) return <Menu dashboard={dashboard} entities={entities} />;
  return (
    <>
      {isLost && (
        <Button variant="subtle" size="compact-md" onClick={signOut}>
          {nls.topProfile.labels.logout}
        </Button>
      )}
      {optionsButton(open)}
    </>
  );
}
