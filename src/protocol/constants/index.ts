// The server's constants, under its own names. Those that end in _VN are for the Vietnamese edition.

export * from './battles';
export * from './cities';
export * from './errorCodes';
export * from './goods';
export * from './groups';
export * from './heroes';
export * from './home';
export * from './map';
export * from './player';
export * from './recharge';
export * from './session';
export * from './social';
