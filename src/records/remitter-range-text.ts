import { sideBySide } from "@/base-models/formatters";
import type { Ids } from "./remitter-ranges";

export const remitterRangeText = ({ remitterId, remitterIdTo }: Ids): string =>
  remitterIdTo ? sideBySide`${remitterId} – ${remitterIdTo}` : remitterId;
