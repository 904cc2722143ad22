/*
 * Names how an export or an import ended. Outcomes that both directions share have the same number
 * in both enums, such as 7 for INTERNAL_ERROR.
 */
namespace Calyra.Solitaire;

public enum DeviceMigrationExportStatus
{
    SUCCESS = 0,
    SERVER_CONNECTION_ERROR = 1,
    SERVER_RESPONSE_ERROR = 2,
    INTERNAL_ERROR = 7,
}

public enum DeviceMigrationImportStatus
{
    SUCCESS = 0,
    SERVER_CONNECTION_ERROR = 1,
    SERVER_RESPONSE_ERROR = 2,
    MIGRATION_CODE_NOT_FOUND = 3,
    MIGRATION_CODE_DUPLICATE = 4,
    NEED_TO_UPDATE_OLD_APP = 5,
    NEED_TO_UPDATE_NEW_APP = 6,
    INTERNAL_ERROR = 7,
}
