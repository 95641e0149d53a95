/*
 * Offers the choices of property and collateral, and keeps the vehicles and the funding table of
 * an application. The handlers first resolve the submission from its id and the visit, then read
 * or write through the shared data helpers. Vehicles are kept per applicant, whereas the funding
 * table belongs to the submission as a whole.
 */
import { enumeration } from "../server/lookup";
import { findOrRefuse } from "../server/records";
import { get, post, put } from "../server/resource";
import { listOf, oneOf, recordOf } from "../server/shape";
import { fundingTableOf, keepFundingTable, type Part } from "./data/funding-table";
import { propertyTypes } from "./data/properties";
import { applicantOf, checkPrimary, keepRecords, ofSubmission, recordsOf, submissionOf } from "./data/submissions";

/**
 * Both kinds of vehicle in a request share this shape. A key that ends in a question mark may be
 * left out.
 */
const vehicle = {
  available: "flag",
  collateralType: oneOf("AUTOMOBILE"),
  collateralCategoryType: oneOf("GOODS_VEHICLE", "PASSENGER_VEHICLE"),
  ownershipType: oneOf("SINGLE"),
  vehicleMake: "text",
  vehicleModel: "text",
  vehicleYear: "text",
  "regNum?": "text",
  "vinNum?": "text",
  "collateralDescription?": "text",
  address: { country: "text", "state?": "text", "city?": "text", "zipCode?": "text", "line1?": "text", "line2?": "text" },
  ownerEstimatedValue: "amount",
  ownership: listOf({ applicantSerialNumber: "text", percentage: "text" }),
} as const;

/** The collateral of a loan, and how the purchase is paid for. */
export default [
  enumeration("propertyType", propertyTypes),
  enumeration("propertySubType", ({ query }) => {
    // Without a type, the subtypes of all property types are merged into one object, and a code
    // that occurs twice keeps the later text. With a type, only its own subtypes are returned.
    const type = query.get("propertyType");
    return Object.assign({}, ...(type ? [findOrRefuse(propertyTypes, type, "code")] : propertyTypes).map(({ subTypes }) => subTypes));
  }),
  enumeration("collateralCategory", { GOODS_VEHICLE: "Goods Vehicle", PASSENGER_VEHICLE: "Passenger Vehicle" }),
  ofSubmission([
    get("submissions/{submissionId}/applicants/{applicantId}/collateral", ({ submissionId, applicantId, visit }) => {
      const submission = submissionOf(visit, submissionId);
      const kept = recordsOf(submission, "collateral", applicantOf(submission, applicantId));
      // The empty lists come first, so that the kept records override them. After a goods vehicle
      // is stored, passengerVehicle is still returned as an empty list.
      return { collateralRequirement: { goodsVehicle: [], passengerVehicle: [], ...kept } };
    }),
    post(
      "submissions/{submissionId}/applicants/{applicantId}/collateral",
      { facilityId: "text", "goodsVehicle?": vehicle, "passengerVehicle?": vehicle },
      ({ submissionId, applicantId, visit, body: { goodsVehicle, passengerVehicle } }) => {
        const submission = submissionOf(visit, submissionId);
        const kept = goodsVehicle ? { goodsVehicle: [goodsVehicle] } : { passengerVehicle: [passengerVehicle] };
        keepRecords(submission, "collateral", kept, applicantOf(submission, applicantId));
      },
    ),
    get("submissions/{submissionId}/fundingTable", ({ submissionId, visit }) => {
      // An application without a table gives an empty list rather than a list that holds
      // undefined.
      const table = fundingTableOf(submissionOf(visit, submissionId));
      return { fundingTableDetailDTO: table ? [table] : [] };
    }),
    put(
      "submissions/{submissionId}/fundingTable",
      { fundingTableDetailDTO: recordOf<{ fundingItemDetailDTOs: Part[] }>("fundingItemDetailDTOs") },
      ({ submissionId, visit, body }) => {
        const submission = submissionOf(visit, submissionId);
        // This check precedes the write, so a refused caller leaves the kept table as it was.
        checkPrimary(submission, visit);
        keepFundingTable(submission, body.fundingTableDetailDTO.fundingItemDetailDTOs);
      },
    ),
  ]),
];
