/**
 * Covers outward bank guarantees in Arabic, from drafts and templates through initiation to
 * viewing and amendments. Two messages describe one amount range, above 0 and below one trillion:
 * 0 fails the first and 1,000,000,000,000 the second. In the commitment section validityType is
 * both a field label inside labels and, beside it, a map of values keyed LIMITED and UNLIMITED.
 * The tncContent text is HTML, so its tags show up literally unless it is rendered as markup. The
 * initiateGuarantee heading is repeated in the list and initiation sections, and a rewording has
 * to touch both.
 */
export const translations = () => ({
  "bank-guarantee-commitment": {
    labels: {
      applicantRefNo: "الرقم المرجعي لعقد مقدم الطلب",
      beneRefNo: "الرقم المرجعي لعقد المستفيد",
      guaranteeAmount: "مبلغ خطاب الضمان",
      effectiveDate: "تاريخ السريان",
      closureDate: "تاريخ الإغلاق",
      expiryDate: "تاريخ انتهاء خطاب الضمان",
      expiryPlace: "مكان الانتهاء",
      validityType: "نوع الصلاحية",
      expiryCondition: "شرط الانتهاء",
      invalidAmount: "يجب أن يكون المبلغ أكبر من 0",
      amountError: "يجب أن يقل المبلغ عن تريليون واحد",
    },
    validityType: { LIMITED: "محدودة", UNLIMITED: "غير محدودة" },
  },
  "bank-guarantee-parties": {
    labels: { guaranteeType: "نوع خطاب الضمان", advisingBankDetails: "تفاصيل البنك المُبلِّغ", swiftCode: "رمز SWIFT" },
    amendments: {
      newGuaranteeAmount: "المبلغ الجديد لخطاب الضمان",
      amendmentNumber: "رقم التعديل",
      amendmentTable: "جدول التعديلات",
      newExpiryDate: "تاريخ الانتهاء (الجديد)",
      dateOfAmendment: "تاريخ التعديل",
      narrative: "البيان",
    },
  },
  "contract-details": {
    labels: {
      condition: "الشرط",
      description: "الوصف",
      contractsRequired: "العقود المطلوبة",
      selectOne: "حدد شرطًا واحدًا على الأقل للمتابعة",
      noneSelected: "حدد إشعار خطاب ضمان واحدًا على الأقل للمتابعة",
      invalidDescription: "أدخل وصف عقد صحيحًا",
      productFirst: "اختر منتجًا أولًا: فهو يحدد الشروط المتاحة.",
    },
  },
  "guarantee-list": {
    navLabels: {
      initiate: "بدء خطاب ضمان صادر",
      drafts: "المسودات",
      template: "القوالب",
      navBarDescription: "شريط التنقل لخطابات الضمان",
      initiateUsing: "البدء باستخدام",
    },
    heading: { initiateGuarantee: "بدء خطاب ضمان صادر" },
    messages: { noTemplateCreated: "ليست لديك قوالب محفوظة.", noDraftCreated: "ليست لديك مسودات محفوظة." },
    templates: {
      labels: {
        PRIVATE: "خاص",
        PUBLIC: "عام",
        templateName: "اسم القالب",
        savedOn: "تاريخ الحفظ",
        updatedOn: "آخر تحديث",
        beneficiary: "المستفيد",
        applicant: "مقدم الطلب",
        access_type: "نوع الوصول",
        createdBy: "أنشأه",
        product: "المنتج",
        templatesTable: "قائمة القوالب",
      },
    },
    drafts: {
      labels: {
        draftName: "اسم المسودة",
        savedOn: "تاريخ الحفظ",
        beneficiary: "المستفيد",
        applicant: "مقدم الطلب",
        customerId: "رقم العميل",
        draftsTable: "قائمة المسودات",
      },
    },
  },
  "initiate-guarantee": {
    heading: {
      initiateGuarantee: "بدء خطاب ضمان صادر",
      parties: "تفاصيل خطاب الضمان الصادر",
      commitment: "تفاصيل الالتزام",
      instructions: "تعليمات البنك",
      contracts: "إشعارات خطاب الضمان",
      attachments: "المرفقات",
      confirmGuarantee: "بدأت طلب خطاب ضمان صادر. راجع التفاصيل قبل التأكيد.",
    },
    labels: {
      continueInitiate: "هل تريد متابعة بدء خطاب الضمان الصادر؟",
      instructionsToBank: "تعليمات إلى البنك: لا تشكل جزءًا من خطاب الضمان",
    },
    tnc: {
      tncContent:
        "<div><p>أنت مسؤول عن البيانات التي تدخلها هنا. يكتب البنك خطاب الضمان وفقها ولا يتحقق من مطابقتها\nللعقد المضمون.</p></div>\n<div><p>تدفع أنت رسوم البنك ومصاريفه لخطاب الضمان هذا، وكذلك رسوم البنوك الأخرى ومصاريفها.</p></div>",
    },
  },
  "view-bank-guarantee": {
    heading: { outwardGuarantees: "عرض خطابات الضمان الصادرة" },
    leftMenu: {
      viewBGDetails: "عرض تفاصيل خطاب الضمان",
      amendments: "التعديلات",
      viewAttachedDocuments: "المستندات المرفقة",
      charges: "الرسوم",
      viewSwiftMessages: "رسائل SWIFT",
      viewAdvice: "الإشعار",
    },
    labels: {
      guaranteeNo: "رقم خطاب الضمان",
      guaranteeNumber: "رقم خطاب الضمان {guaranteeNumber}",
      guaranteesTable: "جدول خطابات الضمان الصادرة",
      dateOfIssue: "تاريخ الإصدار",
      docForGuarantee: "إرفاق مستند بخطاب الضمان",
    },
  },
});
