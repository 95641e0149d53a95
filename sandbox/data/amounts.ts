/*
 * Turns a number into an INR amount, without rounding or checking.
 */
import type { Amount } from "@/base-models/values";

export const inr = (amount: number): Amount => ({ amount, currency: "INR" });
