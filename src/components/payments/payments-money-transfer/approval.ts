/*
 * Tells which review shows a payment that awaits approval, by the code of its task.
 */
import type { Reviews } from "@/framework/elements/api/forms/stored-review";
import { payAgainBy } from "../again";
import type { Way } from "../payments";
import { reviews } from "./reviews";

/**
 * Pairs a review with the way to pay again. Instructions don't use it: they name their review
 * screen directly.
 */
const paid = (type: keyof typeof reviews, way: Way) => ({ review: reviews[type], again: payAgainBy(way) });

export default {
  PC_F_SELF: paid("SELFFT", "self"),
  PC_F_INTRNL: paid("INTERNALFT", "internal"),
  PC_F_DOM: paid("DOMESTICFT", "domestic"),
  PC_F_IT: paid("INTERNATIONALFT", "international"),
  PC_F_P2P: paid("PEERTOPEER", "peerToPeer"),
  PC_F_DOMDRAFT: paid("DOMESTICDRAFT", "domesticDraft"),
  PC_F_ID: paid("INTERNATIONALDRAFT", "internationalDraft"),
  PC_F_SI: "review-instruction",
} satisfies Reviews;
