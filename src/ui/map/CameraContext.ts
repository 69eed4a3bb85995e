import { createContext } from 'preact';
import type { Camera } from '@/platform/canvas/Camera';

/** The camera of the surrounding `MapView`. */
export const CameraContext = createContext<Camera | undefined>(undefined);
