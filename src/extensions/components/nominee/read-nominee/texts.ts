/*
 * Supplies the question that asks customers to confirm deleting a nomination.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("bank-read-nominee", { question: "Are you sure you want to delete the Nomination?" });
