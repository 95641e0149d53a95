import { Badge } from "@mantine/core";
import styles from "./status-badge.module.css";

/** The colours for the kinds of status. */
const colours = { good: "green", waiting: "yellow", bad: "red", neutral: "gray" };

interface Props {
  kind?: keyof typeof colours;
  children: string;
}

/** A status in a word or two. */
export const StatusBadge = ({ kind = "neutral", children }: Props) => (
  <Badge variant="dot" color={colours[kind]} tt="none" fw={500} classNames={{ root: styles.status, label: styles.label }}>
    {children}
  </Badge>
);
