import { ActionIcon } from "@mantine/core";
import { IconUserCircle } from "@tabler/icons-react";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { useEntities } from "@/framework/elements/core/entity-switch/use-entities";
import { onPress } from "@/framework/on-press";
import { nls } from "@/resources/nls/header";

export const button = (onClick?: () => void) => (
  <ActionIcon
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

const OptionsMenu = onPress(() => import("./options-menu"), button);

export const OptionsButton = ({ dashboard }: { dashboard: DashboardModel }) => (
  <OptionsMenu dashboard={dashboard} entities={useEntities(dashboard)} />
);
