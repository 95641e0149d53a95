/*
 * Offers the bank's product types with the default settings.
 */
import { fromAddress } from "@/framework/screen";
import { bankProducts } from "./products";

/**
 * Without a `country`, choosing a type never asks for the state of residence.
 */
export default fromAddress({}, bankProducts(), true);
