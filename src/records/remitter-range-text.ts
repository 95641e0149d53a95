/*
 * Turns remitter IDs into display text.
 */
import { bidi } from "@/base-models/formatters";
import type { Ids } from "./remitter-ranges";

/**
 * An empty `remitterIdTo` gives `remitterId` alone.
 */
export const remitterRangeText = ({ remitterId, remitterIdTo }: Ids): string =>
  remitterIdTo ? bidi`${remitterId} – ${remitterIdTo}` : remitterId;
